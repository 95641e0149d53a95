import { roles } from "../lists";
import { parameterScreen } from "../parameter-screen";
import { nls } from "../parameters.texts";

export default parameterScreen({ parameters: [{ name: "childRole", label: nls.childRole, options: roles, required: true }] });
