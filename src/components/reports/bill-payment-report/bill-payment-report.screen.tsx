/*
 * Asks for the biller and a period ending tomorrow at the latest.
 */
import { biller } from "../biller-parameters";
import { parameterScreen } from "../parameter-screen";

export default parameterScreen({ parameters: biller, duration: true, until: 1 });
