import { rightToLeft } from "@/resources/right-to-left";
import type { Localization } from "./localization";

/** Retail customer, corporate user, corporate administrator, the bank's own administrator. */
export type UserSegment = "RETAIL" | "CORP" | "CORPADMIN" | "ADMIN";

/** The one record of settings. Its keys take new values while the page runs; none can be added or removed. */
export const configuration = Object.seal({
  RTL_LOCALES: rightToLeft,
  imageResourcePath: "images",
  componentAccessControlEnabled: true,
  throttleSeconds: 5,
  userSegment: "" as UserSegment | "",
  /** The bank's number of the signed-in customer: of his company, for whoever acts for one. */
  customerNo: "",
  currentServerDate: new Date(0),
  /** In minutes behind UTC. A bank that doesn't tell it is taken to be where the device is. */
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
  /** What the bank expects in a captcha's place when a login goes on with a one-time code. */
  otpLoginCaptcha: import.meta.env.VITE_CODE_LOGIN_KEY ?? "",
  /** What passwords are encrypted with, where the bank's key doesn't say it. */
  passwordDigest: "SHA-256" as const,
  webAnalytics: "piwik",
  module: "",
});
