import { childScreen } from "@/framework/screen";
import type { DepositForm } from "../td-open/deposit-form";

/** Some markets let customers name a nominee while they open a deposit. The product doesn't. */
export default childScreen((_: DepositForm) => null);
