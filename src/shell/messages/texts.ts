/** The app's texts in the languages that a server can name: some have a code of their own for one language. */
import { shareValues } from '../../page';

export const lex = {
  deviceFull: inEach({
    EN: 'No space left on the device',
    SP: 'No queda espacio en el dispositivo',
    BZ: 'Não há mais espaço no dispositivo',
    CA: 'No queda espai al dispositiu',
    IT: 'Spazio esaurito sul dispositivo',
    NL: 'Geen ruimte meer op het apparaat',
  }),
  figuresOf: inEach({
    EN: 'Figures of',
    SP: 'Datos del',
    BZ: 'Dados de',
    CA: 'Dades del',
    IT: 'Dati del',
    NL: 'Cijfers van',
  }),
  appMsg: inEach({
    EN: 'Dashboards Message',
    SP: 'Información General',
    BZ: 'Informação Geral',
    PT: 'Informação geral',
    CA: 'Informació General',
    IT: 'Generalità',
    NL: 'Dashboadsbericht',
  }),
  validating: inEach({
    EN: 'Validating mobile user account',
    SP: 'Verificando datos del usuario',
    BZ: 'Verificando dados de usuário',
    PT: 'Verificando dado de utilizador',
    CA: "Verificant dades de l'usuari",
    IT: 'Verifica dei dati utenti',
    NL: 'Gebruikersgegevens verifiëren',
  }),
  SigninError: inEach({
    EN: 'Sign In error',
    BE: 'Sign in error',
    SP: 'Error iniciando sesión',
    BZ: 'Erro iniciando sessão',
    CA: 'Error iniciant sessió',
    IT: 'Errore iniziando sessione',
    NL: 'Fout in teken binnen',
  }),
  wrongUser: inEach({
    EN: 'User name or password is incorrect',
    SP: 'Nombre de usuario o contraseña incorrecta',
    BZ: 'Nome de usuário o senha incorretos',
    PT: 'Nome de utilizador o senha incorretos',
    CA: "Nom d'usuari o contrasenya incorrecta",
    IT: 'Nome utente o password sbagliati',
    NL: 'Gebruikersnaam of wachtwoord is onjuist',
  }),
  NetworkIssue: inEach({
    EN: 'Network connectivity problems, please try again',
    SP: 'Problemas de conexión, por favor intente de nuevo',
    BZ: 'Problemas da conectividade da rede, tentam outra vez',
    CA: 'Problemes de connexió, per favor intenti de nou',
    IT: "Problemi di connettività di rete, prova un'altra volta",
    NL: 'De problemen van de netwerkconnectiviteit, proberen opnieuw',
  }),
  taskNotCompleted: inEach({
    EN: 'Task not completed',
    SP: 'Tarea no completada',
    BZ: 'Tarefa não terminada',
    CA: 'Tasca no completada',
    IT: 'Compito non completato',
    NL: 'Voltooide niet taak',
  }),
  wrongData: inEach({
    EN: 'Incorrect Data Issue',
    SP: 'Error de Datos',
    ES: 'Error de datos',
    BZ: 'Erro de dados',
    CA: 'Error de dades',
    IT: 'Errore di dati',
    NL: 'Gegevensfout',
  }),
  wrongDataLong: inEach({
    EN: 'An error occurred during data process',
    SP: 'Error de datos al tratar de procesar última acción',
    BZ: 'Erro de dados tentando processar a última ação',
    CA: 'Error de dades en tractar de processar última acció',
    IT: 'Errore di dati provando a trattare ultima azione',
    NL: 'Een fout kwam tijdens gegevensproces voor',
  }),
  noConnection: inEach({
    EN: 'Task could not be completed since network connection is unavailable',
    SP: 'Tarea no pudo ser completada ya que la conexión de red no está disponible',
    BZ: 'A tarefa não foi terminada porque a conexão de rede não é disponível',
    CA: 'Tasca no va poder ser completada ja que la connexió de xarxa no està disponible',
    IT: 'l compito non è stato completato perché la connessione di rete è non disponibile',
    NL: 'De taak werd niet voltooid omdat de netwerkverbinding niet beschikbaar is',
  }),
  devOffline: inEach({
    EN: 'Device is offline',
    SP: 'Dispositivo desconectado',
    BZ: 'Dispositivo off-line',
    CA: 'Dispositiu desconnectat',
    IT: 'Dispositivo sconnesso',
    NL: 'Apparaat offline',
  }),
  about: inEach({
    EN: 'About',
    SP: 'Acerca de',
    BZ: 'Acerca',
    CA: 'Sobre',
    IT: 'Informazioni',
    NL: 'About',
  }),
  dashboards: inEach({
    EN: 'Dashboards',
    SP: 'Escenarios',
    BZ: 'Cenários',
    CA: 'Escenaris',
    IT: 'Dashboards',
    NL: 'Dashboards',
  }),
  root: inEach({
    EN: 'Root',
    SP: 'Raíz',
    BZ: 'Raiz',
    CA: 'Arrel',
    IT: 'Radice',
    NL: 'Hoofd',
  }),
  customized: inEach({
    EN: 'Customized',
    SP: 'Personalizado',
    BZ: 'Personalizado',
    CA: 'Personalitzat',
    IT: 'Personalizzato',
    NL: 'Aangepast',
  }),
  loadingFav: inEach({
    EN: 'Loading favorite analysis',
    SP: 'Cargando análisis favorito',
    BZ: 'Carregando análise favorita',
    PT: 'A carregar a análise favorita',
    CA: "Carregant l'anàlisi favorita",
    IT: "Caricamento dell'analisi preferita",
    NL: 'Favoriete analyse wordt geladen',
  }),
  unavailableFiltersStage: inEach({
    EN: 'This dashboard has no filters available',
    SP: 'Este escenario no tiene filtros disponibles',
    BZ: 'Este cenário não tem filtros disponíveis',
    CA: 'Aquest escenari no té filtres disponibles',
    IT: 'Questa dashboard non ha filtri disponibili',
    NL: 'Dit dashboard heeft geen beschikbare filters',
  }),
  stageTakenBack: inEach({
    EN: 'This dashboard is no longer available',
    SP: 'Este escenario ya no está disponible',
    BZ: 'Este cenário não está mais disponível',
    PT: 'Este cenário já não está disponível',
    CA: 'Aquest escenari ja no està disponible',
    IT: 'Questa dashboard non è più disponibile',
    NL: 'Dit dashboard is niet meer beschikbaar',
  }),
  filtersUsedOnline: inEach({
    EN: 'Filters can only be used online',
    SP: 'Los filtros sólo se pueden usar en línea',
    BZ: 'Os filtros só podem ser usados on-line',
    PT: 'Os filtros só podem ser utilizados on-line',
    CA: 'Els filtres només es poden fer servir en línia',
    IT: 'I filtri possono essere usati solo online',
    NL: 'Filters kunnen alleen online worden gebruikt',
  }),
  filtersUsedWDStages: inEach({
    EN: 'This dashboard can only be filtered on its own page',
    SP: 'Este escenario solo se puede filtrar en su propia página',
    BZ: 'Este cenário só pode ser filtrado em sua própria página',
    PT: 'Este cenário só pode ser filtrado na sua própria página',
    CA: 'Aquest escenari només es pot filtrar a la seva pròpia pàgina',
    IT: 'Questa dashboard può essere filtrata solo nella sua pagina',
    NL: 'Dit dashboard kan alleen op de eigen pagina worden gefilterd',
  }),
  // For pages that look a text up here: the app itself shows none of these.
  acsDenied: inEnglish('Access denied'),
  acctExpired: inEnglish('Your account has expired'),
  default: inEnglish('Default'),
  previous: inEnglish('Previous'),
  explorer: inEnglish('Explorer'),
  favorites: inEnglish('Favorites'),
  refresh: inEnglish('Refresh'),
  logout: inEnglish('Logout'),
  close: inEnglish('Close'),
  back: inEnglish('Back'),
  add: inEnglish('Add'),
  ErrExplorerMenu: inEnglish('Error loading Explorer menu'),
  ErrFavsMenu: inEnglish('Error loading Favorites menu'),
  version: inEnglish('Version'),
  deviceName: inEnglish('Device Name'),
  osVer: inEnglish('OS Version'),
  fileError: inEnglish('Write Error'),
  writeErrorLong: inEnglish('Error while writing into file'),
  menuOps: inEnglish('Menu options will be ready shortly'),
} satisfies Record<string, Record<Language, string>>;

type Language = 'EN' | 'BE' | 'SP' | 'ES' | 'BZ' | 'PT' | 'CA' | 'IT' | 'NL';

type SecondCode = 'BE' | 'ES' | 'PT';

/** Some languages have a second code, mostly for the same text. */
function inEach(
  texts: Record<Exclude<Language, SecondCode>, string> & Partial<Record<SecondCode, string>>,
): Record<Language, string> {
  return { BE: texts.EN, ES: texts.SP, PT: texts.BZ, ...texts };
}

function inEnglish(text: string): Record<Language, string> {
  return inEach({ EN: text, SP: text, BZ: text, CA: text, IT: text, NL: text });
}

/** The language that the app speaks: English until an account says its own. */
export const language = { currAppLang: 'EN' };
shareValues(language, 'currAppLang');

/** A text in the language of the account; English when the server names a language that the app lacks. */
export function appText(key: keyof typeof lex): string {
  const texts: Partial<Record<string, string>> = lex[key];
  return texts[language.currAppLang] ?? lex[key].EN;
}
