import { language } from './texts';

/** In which place of a row the words of a language stand: some languages have two codes. */
const PLACES: Partial<Record<string, number>> = { SP: 0, ES: 0, BZ: 1, PT: 1, CA: 2, IT: 3, NL: 4 };

/** What tabs, menus and some messages say, by its English words: Spanish, Portuguese, Catalan, Italian, Dutch. */
const words = {
  Default: ['Inicio', 'Início', 'Inici', 'Iniziale', 'Start'],
  Previous: ['Anterior', 'Anterior', 'Anterior', 'Precedente', 'Vorige'],
  Explorer: ['Explorador', 'Explorador', 'Explorador', 'Esplora', 'Verkenner'],
  Favorites: ['Favoritos', 'Favoritos', 'Favorits', 'Preferiti', 'Favorieten'],
  Refresh: ['Actualizar', 'Atualizar', 'Actualitza', 'Aggiorna', 'Vernieuwen'],
  'Delete Cache': ['Borrar caché', 'Apagar cache', 'Esborra la memòria', 'Svuota cache', 'Cache wissen'],
  About: ['Acerca de', 'Acerca', 'Sobre', 'Informazioni', 'Info'],
  Logout: ['Salir', 'Sair', 'Surt', 'Esci', 'Afmelden'],
  Filters: ['Filtros', 'Filtros', 'Filtres', 'Filtri', 'Filters'],
  'More options': ['Más opciones', 'Mais opções', 'Més opcions', 'Altro', 'Meer opties'],
  Back: ['Volver', 'Voltar', 'Enrere', 'Indietro', 'Terug'],
  Apply: ['Aplicar', 'Aplicar', 'Aplica', 'Applica', 'Toepassen'],
  Order: ['Ordenar', 'Ordenar', 'Ordena', 'Ordina', 'Sorteren'],
  Cancel: ['Cancelar', 'Cancelar', 'Cancel·la', 'Annulla', 'Annuleren'],
  Close: ['Cerrar', 'Fechar', 'Tanca', 'Chiudi', 'Sluiten'],
  Open: ['Abrir', 'Abrir', 'Obre', 'Apri', 'Openen'],
  View: ['Ver', 'Ver', 'Mostra', 'Mostra', 'Bekijken'],
  'Offline Ready': [
    'Disponible sin conexión',
    'Disponível off-line',
    'Disponible sense connexió',
    'Offline',
    'Offline',
  ],
  'Partially Offline': [
    'En parte sin conexión',
    'Em parte off-line',
    'En part sense connexió',
    'In parte',
    'Deels offline',
  ],
  'Server Error': ['Error del servidor', 'Erro do servidor', 'Error del servidor', 'Errore del server', 'Serverfout'],
  'Server failed to fulfill an apparently valid request': [
    'El servidor no pudo atender una petición aparentemente válida',
    'O servidor não atendeu a um pedido aparentemente válido',
    'El servidor no ha pogut atendre una petició aparentment vàlida',
    'Il server non ha soddisfatto una richiesta apparentemente valida',
    'De server kon een ogenschijnlijk geldig verzoek niet uitvoeren',
  ],
} satisfies Record<string, [string, string, string, string, string]>;

export type Word = keyof typeof words;

/** In the language of the account. */
export function appWord(english: Word): string {
  return words[english][PLACES[language.currAppLang] ?? -1] ?? english;
}
