/*
 * Sets up the property screen for the path "variable", where a value belongs to a property ID and
 * an environment. Both are key fields, so they are entered for a new property and left out of the
 * form for a change.
 */
import { pick, propertiesAt } from "../model";
import { nls } from "../properties.texts";
import { propertyScreen } from "../property-editor";
import { nls as texts } from "./texts";

/** Properties with a value for each environment of the application. */
export default propertyScreen({
  service: propertiesAt({
    path: "variable",
    idOf: ({ propertyId = "" }) => propertyId,
    // The body is the same for new and changed properties. It has to name the environment, as
    // `idOf` returns only the property ID.
    request: (categoryId, property) => ({
      categoryId,
      configRequestList: [pick(property, ["propertyId", "propertyValue", "environmentId", "factoryShippedFlag", "propertyComments"])],
    }),
  }),
  columns: [
    { key: "propertyId", label: nls.propIdLabel },
    { key: "environmentId", label: texts.environmentId },
    { key: "propertyValue", label: nls.propValueLabel },
  ],
  fields: [
    { name: "propertyId", label: nls.propIdLabel, key: true },
    { name: "environmentId", label: texts.environmentId, key: true },
    { name: "propertyValue", label: nls.propValueLabel },
    { name: "factoryShippedFlag", label: nls.factoryFlagLabel, kind: "flag" },
    { name: "propertyComments", label: texts.propertyComments, kind: "long" },
  ],
});
