import { transactionTypes } from "../lists";
import { parameterScreen } from "../parameter-screen";
import { nls } from "../parameters.texts";

export default parameterScreen({
  duration: nls.duration,
  parameters: [
    { name: "emailId", label: nls.emailId, validator: "EMAIL" },
    { name: "mobileNo", label: nls.mobileNo, validator: "MOBILE_NO" },
    { name: "transactionType", label: nls.transactionType, options: transactionTypes },
  ],
});
