import type { AuthViewModel } from "@/base-models/second-factor";
import { requestAsText } from "@/base-models/service/address";
import { readKey, sign } from "@/extensions/components/digisign/signing-key";
import { type ComponentParams, viewModel } from "@/framework/screen";

export const digisignAuthScreen = ({ rootModel: authentication }: ComponentParams<object, AuthViewModel>) =>
  viewModel({
    authentication,

    /** Signs the request together with the challenge's number, so that the signature is only valid for this challenge. */
    async digiSignRecords() {
      const { authType, referenceNo } = authentication.challenge;
      const { serialNumber: digiSignRefNo } = await readKey();
      const { signedData } = await sign(`${referenceNo} ${requestAsText(authentication.currentContext)}`);
      await authentication.submit2fa({ authType: authType || "PKI", signedData, digiSignRefNo, placeHolder: "", referenceNo });
    },
  });
