import { isEmailChecked, passLoginSteps } from "@/components/origination/user-creation/model";
import { registration } from "@/components/origination/user-creation/registration";

/** In this market, applicants have to be registered users before the application is submitted. */
export default registration({ registered: passLoginSteps, isEmailChecked });
