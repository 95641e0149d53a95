import { termDeposit } from "../td-details/term-deposit";
import { nls } from "./texts";

/** What companies see of their term deposits. */
export default termDeposit(nls.header);
