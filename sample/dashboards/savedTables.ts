/** Tables that somebody has saved as they changed them, by the names of their fields: "TD1_12". */
export const savedTables = new Map<string, string>();
