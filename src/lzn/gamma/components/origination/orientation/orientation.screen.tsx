/*
 * Shows the vehicle texts for `AUTOLOANFLL` and the personal ones otherwise.
 */
import { opening } from "./opening";
import { nls } from "./texts";

export default opening({
  question: nls.existingCustomer,
  points: (productType) => (productType === "AUTOLOANFLL" ? nls.vehicle : nls.personal),
});
