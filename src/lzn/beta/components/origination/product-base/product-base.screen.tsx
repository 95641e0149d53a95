/*
 * Makes the application journey available by address, given a context and a reference number, with
 * three consents to obtain.
 */
import { journey } from "@/components/origination/journey";
import { fromAddress } from "@/framework/screen";

const consents = ["ACCOUNTAGREEMENT", "ESIGNACTDISCLOSURE", "CONSUMERPRIVACYNOTICE"];

export default fromAddress(
  { context: /\w+/, regRefNo: /\w+/ },
  journey({ flows: "alpha-flows", plain: true, ofApplicants: true, ownCurrency: true, consents }),
  true,
);
