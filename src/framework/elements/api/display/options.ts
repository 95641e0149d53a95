export type OptionValue = string | number | boolean;

/** An option of the app's own, or an entry of an enumeration as the server sends it. */
export type Option = { value: OptionValue; label: string; disabled?: boolean } | { code: OptionValue; description: string };

export const optionOf = (option: Option): { value: OptionValue; label: string; disabled?: boolean } =>
  "label" in option ? option : { value: option.code, label: option.description };
