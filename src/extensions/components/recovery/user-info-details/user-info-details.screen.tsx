import { AccountHolderForm } from "@/extensions/components/registration/user-credentials/account-holder-form";
import { accountHolder } from "@/extensions/components/registration/user-credentials/view-model";
import { nls } from "@/extensions/resources/nls/registration";
import { screen } from "@/framework/screen";

const { accountDetails, messages } = nls;

const options = [
  { value: "WCD", label: accountDetails.withCardForgotPwd },
  { value: "CD", label: accountDetails.withOutCardForgotPwd },
];

/** The way to a new password for customers who can name an account rather than their user ID. */
export default screen(accountHolder({ header: nls.headerNameNew, registrationOption: "", last: "user-info-final" }), (vm) => (
  <AccountHolderForm vm={vm} options={options} notes={[messages.mandatory]} />
));
