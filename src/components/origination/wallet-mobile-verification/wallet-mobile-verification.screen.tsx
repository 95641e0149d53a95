/*
 * Takes the mobile number and has a code sent to it before the next stage opens. The field writes
 * straight into the root model's `entered`, so later stages use the same number, and an edit after
 * the code was sent makes `isOvertaken` true.
 */
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as messages } from "../wallet-messages.texts";
import type { WalletSignUp } from "../wallet-product/wallet-product.screen";
import { requestCode } from "../wallet-sign-up";
import { nls } from "./texts";

/** Asks for the wallet's mobile number, and sends a code to it. */
export default screen(
  ({ name, rootModel }: ComponentParams<object, WalletSignUp>) => ({
    entered: rootModel.entered,
    // The number is read once, so `codeSentTo` names the one that got the code even if the field
    // changes meanwhile. It has to be set before `next`, or the code page would count as overtaken
    // when it opens. If the request fails, neither step happens.
    async receiveCode() {
      const { mobileNumber } = rootModel.entered;
      await requestCode(mobileNumber);
      rootModel.codeSentTo = mobileNumber;
      await rootModel.next(name);
    },
  }),
  ({ entered, receiveCode }) => (
    <FormPage submit={nls.receiveCode} onSubmit={receiveCode}>
      <FormSection heading={nls.newToBank} help={nls.enterMobileNumber}>
        <TextField
          label={nls.mobileNumber}
          required={messages.mobileNumber}
          invalid={messages.mobileNumber}
          validator="MOBILE_NO"
          inputMode="numeric"
          autoComplete="tel-national"
          {...field(entered, "mobileNumber")}
        />
      </FormSection>
    </FormPage>
  ),
  { heading: nls.header },
);
