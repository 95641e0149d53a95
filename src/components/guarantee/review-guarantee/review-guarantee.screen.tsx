/*
 * Configures the shared application review for a new guarantee. The rows and names come from the
 * same functions that other guarantee screens use, so a change there shows up here, too.
 * Conditions are added as a table, and confirming sends the guarantee with `initiateGuarantee`.
 */
import { applicationReview } from "../../trade-finance/application-review";
import { nls as summaries } from "../../trade-finance/view-application.texts";
import { ConditionsTable } from "../conditions-table";
import { nls } from "../initiate-guarantee.texts";
import { initiateGuarantee, readGuaranteeNames } from "../model";
import { confirmedRows, guaranteeRows } from "../rows";

const { heading } = nls;

export default applicationReview({
  heading: heading.initiateGuarantee,
  summary: summaries.guaranteeSummary,
  banner: heading.confirmGuarantee,
  readNames: readGuaranteeNames,
  rows: guaranteeRows,
  confirmedRows,
  tables: ({ bankGuaranteeContract }) => <ConditionsTable conditions={bankGuaranteeContract} />,
  attachments: heading.attachments,
  send: initiateGuarantee,
  // The application number is preferred and `bgId` is the fallback. An answer without
  // `bankGuarantee` gives undefined instead of throwing.
  numberIn: ({ bankGuarantee }) => bankGuarantee?.applicationNumber ?? bankGuarantee?.bgId,
});
