/*
 * Builds a parameter screen from just the shared holder parameters and a duration.
 */
import { parameterScreen } from "../parameter-screen";
import { holder } from "../wallet-holder";

export default parameterScreen({ parameters: holder, duration: true });
