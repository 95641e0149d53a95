import { cardLimitsFlow } from "../card-limits-flow";
import { nls } from "./texts";

export default cardLimitsFlow(nls.headerName, ["dom", "int"]);
