import { screenOf } from "@/framework/screen";
import type { Opening } from "../td-open/opening";
import { SourceField } from "../td-open/source-field";

/** The account that a new deposit is paid from. */
export default screenOf((opening: Opening) => <SourceField opening={opening} list="demandDeposit" />);
