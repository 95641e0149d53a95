/*
 * Offers the access type of a payee as a radio field, bound to the payee's own `accessType`. The
 * field is there only if the configured user segment is `CORP`. For other users the result is
 * `false`, which React shows as nothing, and the payee keeps the value that it has.
 */
import { configuration } from "@/base-models/constants/constants";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import type { Payee } from "@/records/payees";
import { nls } from "./bank-account-payee.texts";

const { accessTypes, accessNotes, accessType } = nls.payments;
const options = optionsOf(accessTypes);

/** Lets a company's user choose if a payee is for all users of the company. */
export const AccessType = ({ payee }: { payee: Pick<Payee, "accessType"> }) =>
  configuration.userSegment === "CORP" && (
    <RadioField
      label={accessType}
      options={options}
      help={[accessNotes.note, accessNotes.private, accessNotes.public].map((line) => (
        <span key={line} style={{ display: "block" }}>
          {line}
        </span>
      ))}
      {...field(payee, "accessType")}
    />
  );
