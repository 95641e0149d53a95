import { roles } from "../lists";
import { parameterScreen } from "../parameter-screen";

export default parameterScreen({ duration: true, parameters: [{ name: "userType", options: roles }, { name: "partyId" }] });
