/*
 * Holds the texts for building the tree of accounts, including the heading of the form that
 * creates a header account.
 */
import { bundle } from "@/resources/bundle";

/**
 * AssembleStructure joins removeMessage1 and removeMessage2 with a space into one question, so
 * each has to be a full sentence.
 */
export const nls = bundle("assemble-structure", {
  labels: {
    overlayHeader: "Add Header Account",
    createHeaderAccount: "Create Header Account",
    childAccountLinkHeader: "Link Accounts",
    replaceOverlayHeader: "Replace Account",
    link: "Link",
    remove: "Remove",
    replace: "Replace",
    validate: "Validate",
    removeMessage1: "Selected account and all the child accounts beneath will be removed.",
    removeMessage2: "Are you sure you want to remove?",
    available: "Accounts to link",
    hint: "Drag an account onto its parent account, or choose Link there.",
    noHeader: "Please choose the header account first.",
    refused: "The structure isn't valid.",
  },
  message: { validateSuccess: "Structure validated successfully." },
});
