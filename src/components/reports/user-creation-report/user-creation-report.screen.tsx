import { roles } from "../lists";
import { parameterScreen } from "../parameter-screen";
import { nls } from "../parameters.texts";

export default parameterScreen({
  duration: nls.duration,
  parameters: [
    { name: "userType", label: nls.userType, options: roles },
    { name: "partyId", label: nls.customerId },
  ],
});
