/*
 * Holds the texts of the relationship matrix.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys of `accountTypes` are more than names for texts: they select the transactions of each
 * tab, and their order is the order of the tabs. A new key therefore adds a tab.
 */
export const nls = bundle("relationship-matrix", {
  relationshipMatrixMaintenance: "Relationship Matrix Maintenance",
  reviewHeader1: "You initiated a request for Relationship Matrix. Please review details before you confirm!",
  reviewHeader2: "Relationship Matrix maintenance for each transaction can be viewed by visiting respective account type tabs.",
  taskTable: "Task Table",
  transactions: "Transactions",
  /** By the prefix of the transactions' codes. */
  accountTypes: {
    CH: "Current and Savings",
    TD: "Deposits",
    LN: "Loans",
    CC: "Credit Cards",
  },
  relationshipHeading: "{relationshipName}\n({relationshipCode})",
  inquiry: "Inquiry",
  transactionGroup: "Transactions",
  select: "{transaction}: {relationship}",
});
