/*
 * Sets up the property screen for the configurations under the path "dms". The shared screen
 * supplies the list, the filter and the forms, while the rules here say how a property is
 * identified, what is sent to save it and which fields it has. The presets serve twice: they fill
 * in a new property, and they lock the fields that its category decides.
 */
import { pick, propertiesAt } from "../model";
import { nls } from "../properties.texts";
import { propertyScreen } from "../property-editor";
import { nls as texts } from "./texts";

/** The values that a category sets for all requests in it. */
const presets: Record<string, { ofType: string; nesting?: string }> = {
  DMSHostNestedConfig: { ofType: "HOST", nesting: "Y" },
  DMSHostConfig: { ofType: "HOST" },
  DMSUIConfig: { ofType: "UI" },
};

/** The requests to the hosts that are monitored. */
export default propertyScreen({
  service: propertiesAt({
    path: "dms",
    idOf: ({ propertyId = "" }) => propertyId,
    // A new property takes `ofType` from its preset or the form. For an existing one, its own
    // `categoryId` is sent under that name, since the field isn't offered for changes.
    request: (categoryId, property, isNew) => ({
      categoryId,
      configRequestList: [
        {
          ...pick(property, ["className", "methodName", "monitor", "nesting", "interpreter"]),
          ofType: isNew ? property.ofType : property.categoryId,
        },
      ],
    }),
  }),
  // A category without a preset gives {}, so nothing is filled in and neither field is locked.
  create: (category) => ({ ...presets[category] }),
  resetsToPresent: true,
  detailsHeading: texts.propertyDetails,
  columns: [
    { key: "propertyId", label: nls.propIdLabel },
    { key: "propertyValue", label: nls.propValueLabel },
  ],
  fields: [
    { name: "propertyId", label: nls.propIdLabel, shown: true },
    { name: "propertyValue", label: nls.propValueLabel, shown: true },
    { name: "className", label: texts.className, key: true },
    { name: "methodName", label: texts.methodName, key: true },
    { name: "interpreter", label: texts.interpreter },
    { name: "monitor", label: texts.monitor, kind: "flag" },
    { name: "nesting", label: texts.nesting, kind: "flag", fixed: (category) => !!presets[category]?.nesting },
    { name: "ofType", label: texts.ofType, kind: "HOST/UI", onlyNew: true, fixed: (category) => category in presets },
  ],
});
