import { shellDevice } from "@/framework/base-models/device";
import { encrypt } from "@/framework/plugins/encrypt";
import { screen } from "@/framework/screen";
import { fetchPasswordPolicy } from "./model";
import { PasswordForm } from "./password-form";
import { passwordChange } from "./view-model";

const changePassword = passwordChange({ fetchPolicy: fetchPasswordPolicy, prepare: encrypt, showLoginOptions: !!shellDevice });

export default screen(changePassword, (vm) => <PasswordForm vm={vm} />);
