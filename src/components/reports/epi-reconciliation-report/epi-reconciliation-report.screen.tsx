/*
 * Asks for a merchant, an account and a period.
 */
import { merchants } from "../lists";
import { parameterScreen } from "../parameter-screen";

export default parameterScreen({
  parameters: [{ name: "merchantCode", options: merchants }, { name: "account" }],
  duration: true,
});
