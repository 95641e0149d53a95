import { portals } from "@/extensions/resources/nls/portals";
import { bundle } from "@/resources/bundle";

export const nls = bundle("pension-seva-portal", {
  ...portals,
  confirm: "Proceed",
  atalpensionHeading: "Enroll - Atal Pension Yojan(APY)",
  donationsHeading: "Donations",
  donationClickHeading: "Click here to make Online Donation Payment",
  pensionLifeCertificateApply: "Click here to Submit Pensioner Life Certificate",
  pensionerLifeHeading: "Submit Pensioner Life Certificate",
  pensionHeading: "Pension Seva Portal",
  sovereinHeading: "Sovereign Gold Bond (SGB)",
  sovereinHeadingApply: "Click here to apply for Sovereign Gold Bond (SGB)",
  npsHeading: "National Pension System (NPS)",
  clickToApplyPension: "Pension Seva Portal",
  clickToOpenNSPApply: "Click here to open NPS account",
  depositNPS: "Click here to Deposit in NPS account",
  depositSIP: "Register for Systematic Investment Plan (SIP)",
  aboutSIP: "Have a fixed amount paid into your pension account at regular intervals.",
});
