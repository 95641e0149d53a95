import { childScreen } from "@/framework/screen";
import type { DepositForm } from "../td-open/deposit-form";

/** The product has deposits of one type only. Markets ask which. */
export default childScreen((_: DepositForm) => null);
