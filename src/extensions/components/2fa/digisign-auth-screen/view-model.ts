import type { AuthViewModel } from "@/framework/base-models/second-factor";
import { baseService } from "@/framework/base-models/service-base";
import { type ComponentParams, viewModel } from "@/framework/screen";

/** What the user's signing key has left: the signature and the number of its certificate. */
interface Signature {
  customer: string;
  serialNumber: string;
}

const getLinks = () => baseService.fetchJSON<Signature>({ url: "DigiSignResponse" });

export const digisignAuthScreen = ({ rootModel: authentication }: ComponentParams<object, AuthViewModel>) =>
  viewModel({
    authentication,

    async digiSignRecords() {
      const { authType, referenceNo } = authentication.challenge;
      const { customer: signedData, serialNumber: digiSignRefNo } = await getLinks();
      await authentication.submit2fa({ authType: authType || "PKI", signedData, digiSignRefNo, placeHolder: "", referenceNo });
    },
  });
