/*
 * Turns a service into labelled rows under four headings: details, entitlement, paths and alerts.
 * Coded values are paired with option lists that supply their labels, and these lists are exported
 * for use elsewhere. A service contains only the ID of its group, so a small component looks up
 * the name while the rows are displayed. The service may be partial; absent members give rows
 * without a value.
 */
import { observer } from "mobx-react-lite";
import { nls as aspects } from "@/components/transaction-aspects/task-aspects/texts";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsOf, yesNoOptions } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { nls } from "./api-builder.texts";
import { paths } from "./api-builder-create/paths";
import { type ApiService, fetchGroups } from "./model";

const { service: labels } = nls;

export const methods = optionsOf(labels.methods);
export const types = optionsOf(labels.transactionTypes);
export const redactions = optionsOf(labels.redactionTypes);
export const actions = optionsOf(labels.actionTypes);
/**
 * These labels belong to the texts of the task aspects, so a change there also shows here.
 */
export const taskAspects = optionsOf(aspects.labels);

/**
 * Searches the list of all groups for the ID. Until the list is loaded, or if the group isn't in
 * it, the ID itself is shown. With a group `{ id: "3", groupName: "Cards" }`, "3" becomes "Cards"
 * and "9" stays "9".
 */
const GroupName = observer(({ id }: { id: string }) => useReading(fetchGroups).value?.find((group) => group.id === id)?.groupName ?? id);

/** All details of a service, for its view and its review. */
export const serviceRows = (service: Partial<ApiService>): SectionedRows => [
  { heading: labels.details },
  { label: nls.group.name, value: <GroupName id={service.groupId ?? ""} /> },
  { label: labels.url, value: service.serviceUrl },
  { label: labels.id, value: service.serviceId },
  { label: labels.name, value: service.serviceName },
  { label: labels.method, value: service.methodType, options: methods },
  { label: labels.headers, value: service.headers?.map(({ key, value }) => `${key}: ${value}`) },
  { label: labels.fileName, value: service.fileName },
  { heading: labels.entitlement },
  { label: labels.transactionType, value: service.transactionType, options: types },
  { label: labels.taskCode, value: service.taskCode },
  { label: labels.redactionType, value: service.redactionType, options: redactions },
  { label: labels.dynamicPolicy, value: service.dynamicPolicy, options: yesNoOptions },
  { label: labels.taskAspects, value: service.taskAspects, options: taskAspects },
  { label: labels.moduleName, value: service.moduleName },
  { label: labels.categoryName, value: service.categoryName },
  { label: labels.actionType, value: service.actionType, options: actions },
  { heading: labels.paths },
  ...paths.map(([name, label]) => ({ label, value: service[name] })),
  { heading: labels.alerts },
  { label: labels.alertsRequired, value: service.alertsRequired, options: yesNoOptions },
  { label: labels.errorCode, value: service.errorCode },
];
