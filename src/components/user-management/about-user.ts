/*
 * Turns a user record into labelled rows, so that screens on which staff decide about a user
 * identify that user in the same way. Callers such as the channel access flow spread these rows
 * first and append their own.
 */
import { format } from "@/base-models/formatters";
import type { Row } from "@/framework/elements/api/display/rows";
import type { User } from "@/records/users";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./user-search-list.texts";

const { fieldname: labels } = nls;

/** Returns the rows about the user whom a decision concerns. */
export const aboutUser = (user: User): Row[] => [
  { label: labels.fullName, value: format(generic.common.name, user) },
  { label: labels.username, value: user.username },
  { label: labels.email, value: user.emailId },
  { label: labels.mobNumber, value: user.mobileNumber },
  { label: labels.partyId, value: user.partyId },
];
