import { nls as loan } from "../apply-kcc-loan/texts";
import { branchLoan } from "../branch-loan";
import { nls } from "./texts";

/** Requests the smallest of the loans by which the state supports businesses. */
export default branchLoan({ texts: { ...loan.apply, ...nls }, url: "mudraLoans/shishu", most: 50_000 });
