/*
 * Connects the shared property editor to the properties under the path `base`. The service object
 * describes how a property is identified and sent, and the screen adds the columns and fields for
 * it.
 */
import { pick, propertiesAt } from "../model";
import { nls } from "../properties.texts";
import { propertyScreen } from "../property-editor";

export const baseProperties = propertiesAt({
  path: "base",
  idOf: ({ propertyId = "" }) => propertyId,
  // The category's description is sent only with a new property.
  request: (categoryId, property, isNew) => ({
    categoryId,
    configRequestList: [pick(property, isNew ? ["propertyId", "propertyValue", "categoryDescription"] : ["propertyId", "propertyValue"])],
  }),
});

/** True if a value has to be entered, as it still contains a placeholder such as `${host}`. */
const isOpen = ({ editable, propertyValue }: { editable?: string; propertyValue?: string }) =>
  editable === "Y" && !!propertyValue?.includes("${");

export default propertyScreen({
  service: baseProperties,
  customizable: true,
  // A new property takes its description from the first of the others that has one.
  create: (_, others) => ({ categoryDescription: others.find(({ categoryDescription }) => categoryDescription)?.categoryDescription }),
  columns: [
    { key: "propertyId", label: nls.propIdLabel },
    {
      key: "propertyValue",
      label: nls.propValueLabel,
      value: (row) => (isOpen(row) ? [row.propertyValue, nls.mandatory] : row.propertyValue),
    },
  ],
  fields: [
    { name: "propertyId", label: nls.propIdLabel, key: true },
    { name: "propertyValue", label: nls.propValueLabel },
  ],
});
