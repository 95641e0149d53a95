/*
 * Fills the reports on file uploads: a party's file identifiers, and the users mapped to them.
 * Mappings are tied to a party only through their identifier.
 */
import { fileIdentifiers, fileMappings, transactionTypes } from "../../files/data/files";
import { type Content, ofParty } from "./asked";

export const partyFileIdentifiers: Content = (asked, user) =>
  fileIdentifiers
    .filter(ofParty(asked, user))
    .map(({ fileIdentifier, description, transactionType, fileTemplate, approvalType, maxNoOfRecords }) => ({
      fileIdentifier,
      description,
      transactionType: transactionTypes[transactionType],
      fileTemplate,
      approvalType: approvalType === "R" ? "By record" : "As a whole",
      maxNoOfRecords,
      users: fileMappings.filter((mapping) => mapping.fileIdentifier === fileIdentifier).length,
    }));

/** The users who can upload files, with the file identifiers. Sorted by user or by identifier. */
export const fileUsersBy =
  (first: "userName" | "fileIdentifier"): Content =>
  (asked, user) => {
    // The identifiers are narrowed to the party first, and then decide which mappings belong to
    // it.
    const own = fileIdentifiers.filter(ofParty(asked, user)).map(({ fileIdentifier }) => fileIdentifier);
    return fileMappings
      .filter(({ fileIdentifier }) => own.includes(fileIdentifier))
      .map(({ sensitiveCheck, ...mapping }) => ({ [first]: mapping[first], ...mapping, sensitiveCheck: sensitiveCheck ? "Yes" : "No" }))
      .sort((a, b) => a[first].localeCompare(b[first]));
  };
