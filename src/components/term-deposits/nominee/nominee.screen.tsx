import { childScreen } from "@/framework/screen";
import type { DepositForm } from "../td-open/deposit-form";

/** Whether a nominee can be named with a new deposit is up to the market. */
export default childScreen((_: DepositForm) => null);
