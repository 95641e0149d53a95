/*
 * Holds the labels that the form and the summary rows of the membership step share.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("card-membership", {
  memberName: "Membership Name",
  memberNumber: "Membership Number",
});
