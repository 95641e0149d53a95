/** Written by the build from the files' places: by language, the part of the app that holds its texts. */
declare module "virtual:translations" {
  type Texts = import("@/resources/bundle").Texts;
  type Language = { textsOf(family: string): Record<string, Texts> | undefined | Promise<Record<string, Texts>> };
  const languages: Record<string, () => Promise<Language>>;
  export default languages;
}
