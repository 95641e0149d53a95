import { stored } from "../server/state";

/** What new users go through, in this order. */
export const loginSteps = stored(() => [
  { loginConfigId: "CHANGE_PASSWORD", mandatory: true },
  { loginConfigId: "SETUP_SECURITY_QUESTIONS", mandatory: false },
  { loginConfigId: "ACCEPT_TERMS_CONDS", mandatory: true },
]);
