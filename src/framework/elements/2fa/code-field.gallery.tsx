/*
 * Exhibits of the code field and of the resend control in their various states.
 */
import { fieldStates } from "@/framework/elements/api/gallery/exhibits";
import { CodeField } from "./code-field";
import { Resend } from "./resend";

const resend = () => {};

/**
 * A `sentAt` of 0 lies in 1970, so that exhibit's waiting time is long over, while `Date.now()`
 * starts it afresh.
 */
export default {
  CodeField: {
    ...fieldStates<string>((state) => <CodeField label="One-time password" length={6} {...state} />, "", "482913"),
    Secret: <CodeField label="Passcode" length={7} secret value="1234567" onChange={() => {}} />,
  },
  Resend: {
    Waiting: <Resend delivery={{ sentAt: Date.now(), resend }} />,
    "After a minute": <Resend delivery={{ sentAt: 0, resend }} onCall={resend} />,
  },
};
