/*
 * Holds the labels and questions for the REST services. The screen refers to the keys exactly as
 * they are spelled, such as `contexturlLabel` and `serviceUrlLable`, so one can only be renamed in
 * both places.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("rest-services", {
  serviceIdLabel: "Service Id",
  authType: "Authentication Type",
  authenticationLable: "Authentication",
  contexturlLabel: "Context URL",
  credentialStoreKeyLable: "Credential Store Key",
  credentialStoreTypeLable: "Credential Store Type",
  objectVersionNumberLable: "Object Version Number",
  requestMediaTypeLable: "Request Media Type",
  responseMediaTypeLable: "Response Media Type",
  serviceUrlLable: "Service URL",
  filterPlaceholder: "Enter Service Id",
  updateLabel: "Update",
  dialogLabel: "Are you sure you want to delete the Web Service?",
});
