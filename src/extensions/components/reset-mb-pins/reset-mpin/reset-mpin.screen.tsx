/*
 * Opens the shared passcode form with a view model for the "mpin".
 */
import { screen } from "@/framework/screen";
import { PasscodeForm } from "../passcode-form";
import { resetPasscode } from "../view-model";

export default screen(resetPasscode("mpin"), (vm) => <PasscodeForm vm={vm} />);
