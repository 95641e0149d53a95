import { childRoles } from "../lists";
import { parameterScreen } from "../parameter-screen";

export default parameterScreen({ parameters: [{ name: "childRole", options: childRoles, required: true }] });
