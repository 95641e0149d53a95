import { rightToLeft } from "@/resources/right-to-left";
import type { Localization } from "./localization";

/** The kind of user: retail customer, corporate user, corporate administrator or the bank's own administrator. */
export type UserSegment = "RETAIL" | "CORP" | "CORPADMIN" | "ADMIN";

/** The app's settings. Their values may change while the page runs, but none can be added or removed. */
export const configuration = Object.seal({
  RTL_LOCALES: rightToLeft,
  imageResourcePath: "images",
  componentAccessControlEnabled: true,
  throttleSeconds: 5,
  userSegment: "" as UserSegment | "",
  /** The bank's number for the signed-in customer. For the user of a company, it's the company's number. */
  customerNo: "",
  currentServerDate: new Date(0),
  /** The bank's time zone, in minutes behind UTC. Undefined if the bank doesn't return it: the device's time zone is used then. */
  timezoneOffset: undefined as number | undefined,
  currentEntity: "",
  defaultEntity: "QUMA_BU",
  jsonContext: "",
  buildFingerPrint: null as { timeStamp: string } | null,
  enableAxe: false,
  webHelpPath: "/",
  qumaAnalytics: { enabled: false, maxEventThreshold: 5, inactivityTimeout: 600000 },
  bankConfig: null as Record<string, unknown> | null,
  ssl: { status: "disabled" },
  localization: null as Localization | null,
  pages: { securePage: "/home.html", publicPage: "/index.html" },
  authenticator: "QUMAAuthenticator",
  /** Sent instead of a captcha when a login continues with a one-time code. */
  otpLoginCaptcha: import.meta.env.VITE_CODE_LOGIN_KEY ?? "",
  /** The hash for the encryption of passwords, unless the bank's key names another one. */
  passwordDigest: "SHA-256" as const,
  webAnalytics: "piwik",
  module: "",
});
