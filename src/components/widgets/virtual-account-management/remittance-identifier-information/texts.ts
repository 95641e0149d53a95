/*
 * Holds the wording of the table, its two buttons and the empty state, which uses `noData` as its
 * title and `subData` as its text.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("remittance-identifier-information", {
  title: "Remitter ID Information",
  createRemitterList: "Create Remitter List",
  viewRemitterId: "View All Remitter ID's",
  listNameAndId: "Remitter List Name & ID",
  mappedId: "Mapped Remitter ID's",
  noData: "You do not have any  Remitter ID's",
  subData: "Create New Remitter list here",
});
