/*
 * Sets up the flow for an electronic statement of at most 1 year.
 */
import { statementFlow } from "./statement-flow";
import { nls } from "./texts";

export default statementFlow({
  medium: "ELECTRONIC",
  heading: nls.statementRequest.title,
  years: 1,
  transactionName: nls.header,
  banner: nls.reviewHeader,
});
