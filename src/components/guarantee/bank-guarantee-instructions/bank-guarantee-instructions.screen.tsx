import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { field } from "@/framework/elements/api/fields/field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { childScreen } from "@/framework/screen";
import { nls as instructions } from "@/resources/nls/instruction-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { swift } from "../../trade-finance/swift";
import type { GuaranteeApplication } from "../application";
import { nls } from "../initiate-guarantee.texts";

/** Instructions to the bank, and the account for its charges. */
export default childScreen<GuaranteeApplication>((application) => (
  <>
    <FormSection heading={instructions.labels.charges}>
      <AccountInput
        label={instructions.labels.chargesAccount}
        taskCode="TF_N_CBG"
        required
        preselected={application.guarantee.chargingAccountId ?? undefined}
        {...field(application, "account")}
      />
    </FormSection>
    <FormSection heading={nls.labels.instructionsToBank}>
      <TextArea
        label={instructions.labels.remarks}
        help={common.newLineDisclaimer}
        validator={swift.of("Z", errors.instructionDetails.invalidInstructions)}
        maxLength={1000}
        {...field(application.guarantee, "remarks")}
      />
    </FormSection>
  </>
));
