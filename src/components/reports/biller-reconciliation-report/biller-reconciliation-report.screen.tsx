/*
 * Asks for the biller; `nls.duration` decides about the period.
 */
import { biller } from "../biller-parameters";
import { parameterScreen } from "../parameter-screen";
import { nls } from "../parameters.texts";

export default parameterScreen({ parameters: biller, duration: nls.duration });
