import { pick, propertiesAt } from "./model";
import { nls } from "./properties.texts";
import type { EditorRules } from "./property-editor";

interface Messages {
  path: "error" | "info";
  category?: string;
  /** The names and labels of the members that contain the code and the text. */
  code: [name: string, label: string];
  text: [name: string, label: string];
  locale: string;
}

/** Returns the rules for texts by code. Each category contains one language. */
export const messageProperties = ({ path, category, code: [code, codeLabel], text: [text, textLabel], locale }: Messages): EditorRules => ({
  service: propertiesAt({
    path,
    category,
    idOf: (property) => property[code] ?? "",
    request: (_, property) => ({
      userLocaleId: property.userLocaleId,
      configRequestList: [pick(property, [code, text, "summaryText", "factoryShippedFlag"])],
    }),
  }),
  create: () => ({ userLocaleId: "en" }),
  columns: [
    { key: code, label: codeLabel },
    { key: text, label: textLabel },
    { key: "userLocaleId", label: locale },
  ],
  fields: [
    { name: code, label: codeLabel, key: true },
    { name: "userLocaleId", label: locale, key: true },
    { name: text, label: textLabel, kind: "long" },
    { name: "summaryText", label: nls.summaryLabel },
    { name: "factoryShippedFlag", label: nls.factoryFlagLabel, kind: "flag" },
  ],
});
