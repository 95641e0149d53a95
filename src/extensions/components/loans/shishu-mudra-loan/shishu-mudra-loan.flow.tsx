import { nls as loan } from "../apply-kcc-loan/texts";
import { branchLoan } from "../branch-loan";
import { nls } from "./texts";

/** The smallest of the loans with which the state helps businesses. */
export default branchLoan({ texts: { ...loan.apply, ...nls }, url: "mudraLoans/shishu", most: 50_000 });
