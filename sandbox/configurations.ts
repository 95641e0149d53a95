/*
 * Serves the bank's configuration by category, either all properties or a single one. Both replies
 * are a list of the same entries, and an unknown category or name is refused with status 404.
 */
import { configuration } from "./data/configuration";
import { refuse } from "./server/refusal";
import { by, get } from "./server/resource";

const entry = (categoryId: string, propertyId: string, propertyValue: string) => ({ categoryId, propertyId, propertyValue });

const categoryOf = (name: string) =>
  configuration[name] ?? refuse("PERN_COM_0404", `The sandbox bank has no configuration category "${name}".`, 404);

export default by("anyone", [
  get("configurations/base/{category}/properties", ({ category }) => ({
    configResponseList: Object.entries(categoryOf(category)).map(([name, value]) => entry(category, name, value)),
  })),
  get("configurations/base/{category}/properties/{name}", ({ category, name }) => {
    // Tests for a missing value, not an empty one, so empty text is returned as a valid setting.
    const value = categoryOf(category)[name] ?? refuse("PERN_COM_0404", `The sandbox bank has no value "${name}" in ${category}.`, 404);
    return { configResponseList: [entry(category, name, value)] };
  }),
]);
