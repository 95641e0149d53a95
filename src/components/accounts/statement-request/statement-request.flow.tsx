import { statementFlow } from "./statement-flow";
import { nls } from "./texts";

export default statementFlow({
  medium: "ELECTRONIC",
  title: nls.statementRequest.title,
  years: 1,
  header: nls.header,
  banner: nls.reviewHeader,
});
