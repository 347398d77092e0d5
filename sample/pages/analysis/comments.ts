/** Comments on the values of an analysis stand in its definition, each behind its id. */
type Word = (definition: string, value: string) => string;

export const commentWords: Partial<Record<string, Word>> = {
  AddComm: withComment,
  DelComm: withComment,
  EditComm: withComment,
};

/** "id_XWSep_text" takes the place of the comment with that id. Without a text it goes. */
function withComment(definition: string, value: string): string {
  const [id = '', text = ''] = value.split(/_XWSep_(.*)/s);
  const comment = text.replace(/_XWSep_|#\w+#/g, ' '); // the definition is made of these
  return definition.replace(/(#VarsMD#)(.*?)(#CommMD#)/s, (_, start: string, saved: string, end: string) => {
    const others = saved.split('_XWSep_').filter((entry) => entry && !entry.startsWith(`${id}|`));
    const entries = comment ? [...others, `${id}|${comment}`] : others;
    return start + entries.map((entry) => `${entry}_XWSep_`).join('') + end;
  });
}
