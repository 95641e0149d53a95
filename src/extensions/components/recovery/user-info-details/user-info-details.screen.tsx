import { AccountHolderForm } from "@/extensions/components/registration/user-credentials/account-holder-form";
import { accountHolder } from "@/extensions/components/registration/user-credentials/view-model";
import { nls } from "@/extensions/resources/nls/registration";
import { screen } from "@/framework/screen";

const { accountDetails, messages } = nls;

const options = [
  { value: "WCD", label: accountDetails.withCardForgotPwd },
  { value: "CD", label: accountDetails.withOutCardForgotPwd },
];

/** The first step to a new password, for customers who know an account number but not their user ID. */
export default screen(accountHolder({ header: nls.headerNameNew, registrationOption: "", last: "user-info-final" }), (vm) => (
  <AccountHolderForm vm={vm} options={options} notes={[messages.mandatory]} />
));
