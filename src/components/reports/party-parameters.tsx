import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import type { ReportParams } from "./parameter-screen";
import { nls } from "./parameters.texts";

/** The party that a report is about. Who belongs to one reads of that alone. */
export const PartyParameters = ({ values, isKnown }: { values: ReportParams; isKnown: boolean }) =>
  isKnown ? (
    <>
      <ReadOnly label={nls.customerId} value={values.partyId} />
      <ReadOnly label={nls.partyName} value={values.partyName} />
    </>
  ) : (
    <>
      <TextField label={nls.customerId} required {...field(values, "partyId")} />
      <TextField label={nls.partyName} {...field(values, "partyName")} />
    </>
  );
