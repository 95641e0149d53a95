/*
 * Holds the screen's texts, where each key under `schemes` is also the property given to
 * `openPortal`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("govt-social-security-scheme", {
  cardHeading: "Government Social Security Scheme",
  schemes: {
    REDIRECTION_SCHEME_PMJJBY: "Pradhan Mantri Jeevan Jyoti Bima Yojana",
    REDIRECTION_SCHEME_PMSBY: "Pradhan Mantri Suraksha Bima Yojana",
    REDIRECTION_SCHEME_APY: "Atal Pension Yojana",
  },
});
