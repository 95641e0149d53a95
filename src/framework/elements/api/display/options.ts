export type OptionValue = string | number | boolean;

/** An option of the app's own, or an entry of an enumeration as the server sends it. */
export type Option = { value: OptionValue; label: string; disabled?: boolean } | { code: OptionValue; description: string };

export const optionOf = (option: Option): { value: OptionValue; label: string; disabled?: boolean } =>
  "label" in option ? option : { value: option.code, label: option.description };

/** Texts by code as options: all of them, or those of some codes in their order. */
export const optionsOf = <Code extends string>(
  texts: Readonly<Record<Code, string>>,
  codes = Object.keys(texts) as Code[],
): { value: Code; label: string }[] => codes.map((value) => ({ value, label: texts[value] }));
