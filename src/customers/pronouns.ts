/** Turns a text about a man into one about a woman: 他 becomes 她, but 其他 ("other") stays. */
export const custSexText = (text: string): string =>
  text.replace(/其他|他/g, (found) => (found === '他' ? '她' : found));

/** Returns the text with the pronouns for this person's sex. */
export const adaptPronouns = ({ sex }: { sex: string }, text: string): string =>
  sex === 'F' ? custSexText(text) : text;

/** The name with the possessive 的 added, unless it already ends in 的. */
export const possessiveName = (name: string): string => (name.endsWith('的') ? name : `${name}的`);
