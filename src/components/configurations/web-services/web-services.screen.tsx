/*
 * Sets up the property screen for web services, whose ID is composed of a service ID and a
 * process. The user enters the two parts as key fields, and the list and the requests use the
 * composed form. The remaining fields describe the connection and can be changed later.
 */
import { getValidator } from "@/base-models/validations";
import { type Property, pick, propertiesAt } from "../model";
import { port } from "../port";
import { propertyScreen } from "../property-editor";
import type { PropertyField } from "../property-field";
import { nls } from "./texts";

/**
 * For " PAY " and "submit" this gives "PAY.submit": only the service ID is trimmed. The list's
 * first column and the saved `propertyId` both come from here, so they can't differ.
 */
const idOf = ({ serviceId = "", process = "" }: Property) => `${serviceId.trim()}.${process}`;

/**
 * These fields serve both as the form and as the list of values to send, so an entry added here is
 * shown and saved.
 */
const connection: PropertyField[] = [
  { name: "service", label: nls.serviceLabel },
  { name: "url", label: nls.urlLabel },
  { name: "nameSpace", label: nls.nameSpace },
  { name: "timeOut", label: nls.timeOutLabel, validator: getValidator("NUMBERS") },
  { name: "proxyClassName", label: nls.proxyClassName },
  { name: "stubService", label: nls.stubServiceLabel },
  { name: "stubClass", label: nls.stubClassLabel },
  { name: "endpointName", label: nls.endpointNameLabel },
  { name: "endPointUrl", label: nls.endPointUrlLabel },
  { name: "ip", label: nls.ip },
  { name: "port", label: nls.portLabel, validator: port },
  { name: "user", label: nls.userLabel },
  { name: "password", label: nls.passwordLabel, kind: "secret" },
  { name: "securityPolicy", label: nls.securityPolicyLabel },
  { name: "httpBasicAuthConnector", label: nls.httpBasicAuthConnector },
  { name: "httpBasicAuthRealm", label: nls.httpBasicAuthRealm },
  { name: "anonymousSecurityPolicy", label: nls.anonymousSecurityPolicyLabel },
  { name: "anonymousSecurityKeyName", label: nls.anonymousSecurityKeyNameLabel },
];

/** The connections to external web services. They are all in one category, whichever was chosen. */
export default propertyScreen({
  service: propertiesAt({
    path: "webservices",
    category: "OutboundWebserviceConfig",
    idOf,
    // The service ID and the process aren't sent separately, but only as parts of `propertyId`.
    request: (categoryId, property) => ({
      categoryId,
      configRequestList: [
        {
          propertyId: idOf(property),
          ...pick(
            property,
            connection.map(({ name }) => name),
          ),
        },
      ],
    }),
  }),
  columns: [
    { key: "propertyId", label: nls.serviceIdLabel, value: idOf },
    { key: "endPointUrl", label: nls.endPointUrlLabel },
  ],
  fields: [
    { name: "serviceId", label: nls.serviceIdLabel, key: true },
    { name: "process", label: nls.processLabel, key: true },
    ...connection,
  ],
  deleteQuestion: nls.dialogLabel,
  updateLabel: nls.updateLabel,
  clearable: true,
});
