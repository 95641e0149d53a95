/*
 * Edits connections that are identified by a service ID instead of a category. It therefore brings
 * its own service object, whose methods all ignore the category that the shared screen passes to
 * them. Reading goes through a search by ID, while saving and deleting address a single service.
 */
import { baseService } from "@/base-models/service-base";
import { nls as configurations } from "../configurations.texts";
import { type Found, type PropertyService, pick } from "../model";
import { propertyScreen } from "../property-editor";
import type { PropertyField } from "../property-field";
import { nls } from "./texts";

const connection: PropertyField[] = [
  { name: "authType", label: nls.authType },
  { name: "authentication", label: nls.authenticationLable, kind: "flag" },
  { name: "contextUrl", label: nls.contexturlLabel },
  { name: "credentialStoreKey", label: nls.credentialStoreKeyLable },
  { name: "credentialStoreType", label: nls.credentialStoreTypeLable },
  { name: "objectVersionNumber", label: nls.objectVersionNumberLable },
  { name: "requestMediaType", label: nls.requestMediaTypeLable },
  { name: "responseMediaType", label: nls.responseMediaTypeLable },
  { name: "serviceUrl", label: nls.serviceUrlLable },
];
/**
 * The names are taken from the form's fields, so a field added above is also sent. The service ID
 * isn't among them, because it travels in the address.
 */
const names = connection.map(({ name }) => name);

const found = "configurations/restservices/listWithFilter/{serviceId}/properties";
const one = "configurations/restservices/{serviceId}/properties";

/** Reads one service. The bank returns all services whose ID contains this one. */
async function fetchService(serviceId: string | undefined): Promise<Found> {
  const answer: Found = await baseService.fetch({ url: found }, { serviceId });
  // For "PAY", the answer can also contain "PAY2". The details show the first row they get, so
  // without this exact match they could show and then save another service's values. A missing
  // list stays undefined.
  return { ...answer, configResponseList: answer.configResponseList?.filter((one) => one.serviceId === serviceId) };
}

const fetchAll = (): Promise<Found> => baseService.fetch({ url: "configurations/restservices/properties", optional: true });

/** The properties of a service belong to no category. Its ID is in the address. */
const service: PropertyService = {
  list: fetchAll,
  // An empty filter has no ID to put into the address, so it loads everything, as `list` does.
  filter: (_, serviceId) => (serviceId ? baseService.fetch({ url: found, optional: true }, { serviceId }) : fetchAll()),
  one: (_, { serviceId }) => fetchService(serviceId),
  // New and changed services share the address and the body, and only the method of the call
  // differs.
  save: (_, property, isNew) =>
    baseService[isNew ? "add" : "update"]({ url: one, body: pick(property, names) }, { serviceId: property.serviceId }),
  remove: (_, { serviceId }) => baseService.remove({ url: one }, { serviceId }),
};

/** The connections to external REST services. */
export default propertyScreen({
  service,
  heading: configurations.restServices,
  columns: [
    { key: "serviceId", label: nls.serviceIdLabel },
    { key: "serviceUrl", label: nls.serviceUrlLable },
  ],
  fields: [{ name: "serviceId", label: nls.serviceIdLabel, key: true }, ...connection],
  filterPlaceholder: nls.filterPlaceholder,
  deleteQuestion: nls.dialogLabel,
  updateLabel: nls.updateLabel,
  clearable: true,
});
