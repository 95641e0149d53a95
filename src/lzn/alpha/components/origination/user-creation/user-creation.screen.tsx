import { isEmailChecked, passLoginSteps } from "@/components/origination/user-creation/model";
import { registration } from "@/components/origination/user-creation/registration";

/** The bank takes the application from somebody who is its user already. */
export default registration({ registered: passLoginSteps, isEmailChecked });
