/*
 * Sets up the shared application review for a new letter of credit. `letterRows` describes the
 * whole record, `confirmedRows` repeats a few values on the confirm screen, and `initiateLC` sends
 * it.
 */
import { readLetterNames } from "@/records/letters-of-credit";
import { applicationReview } from "../../trade-finance/application-review";
import { nls as summaries } from "../../trade-finance/view-application.texts";
import { nls } from "../initiate-lc.texts";
import { LetterTables } from "../letter-tables";
import { initiateLC } from "../model";
import { confirmedRows, letterRows } from "../rows";

const { heading } = nls;

export default applicationReview({
  heading: heading.initiateLC,
  summary: summaries.lcSummary,
  banner: heading.confirmLC,
  readNames: readLetterNames,
  rows: letterRows,
  confirmedRows,
  // Without a stage, the lists of all stages are shown, apart from empty ones.
  tables: (lc) => <LetterTables lc={lc} />,
  attachments: heading.attachments,
  send: initiateLC,
  // The id stands in for a missing application number. Without a letter in the response, the
  // result is undefined.
  numberIn: ({ letterOfCredit }) => letterOfCredit?.applicationNumber ?? letterOfCredit?.id,
});
