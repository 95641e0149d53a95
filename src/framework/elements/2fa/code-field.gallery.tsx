import { fieldStates } from "@/framework/elements/api/gallery/exhibits";
import { CodeField } from "./code-field";
import { Resend } from "./resend";

const delivery = { sentAt: 0, resend: () => {} };

export default {
  CodeField: {
    ...fieldStates<string>((state) => <CodeField label="One-time password" length={6} {...state} />, "", "482913"),
    Secret: <CodeField label="Passcode" length={7} secret value="1234567" onChange={() => {}} />,
    "Long ago": <Resend delivery={delivery} onCall={() => {}} />,
  },
};
