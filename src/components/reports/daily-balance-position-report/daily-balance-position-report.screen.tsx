/*
 * Has no parameters but the period, which depends on `nls.duration`.
 */
import { parameterScreen } from "../parameter-screen";
import { nls } from "../parameters.texts";

export default parameterScreen({ duration: nls.duration });
