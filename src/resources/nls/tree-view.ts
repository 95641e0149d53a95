/*
 * Texts for a tree view and its tabular alternative; the balance labels include their colon.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("tree-view", {
  treeView: "Tree View",
  tabularView: "Tabular View",
  more: "{count} More",
  zoomin: "Zoom In",
  zoomout: "Zoom Out",
  balance: "Balance:",
  totalbalance: "Total Balance:",
  fitscreen: "Fit To Screen",
});
