import { childScreen } from "@/framework/screen";
import type { DepositForm } from "../td-open/deposit-form";
import { SourceField } from "../td-open/source-field";

/** The account that a new deposit is paid from. */
export default childScreen((opening: DepositForm) => <SourceField opening={opening} list="demandDeposit" />);
