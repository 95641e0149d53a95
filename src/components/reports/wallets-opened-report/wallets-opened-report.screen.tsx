/*
 * Builds a parameter screen that sets a duration and lists no parameters.
 */
import { parameterScreen } from "../parameter-screen";

export default parameterScreen({ duration: true });
