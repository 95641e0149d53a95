/*
 * Shows the party of a report, either as fixed text or as a field to choose it. The report's
 * parameters hold only an id and a name, so the chosen party is split into these two and put
 * together again for the field.
 */
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { PartyInput } from "@/framework/elements/api/people/party-input";
import type { Party } from "@/records/parties";
import type { ReportParams } from "./parameter-screen";
import { nls } from "./parameters.texts";

/**
 * An empty id means that no party is chosen. The stored id serves as both value and display value.
 */
const partyOf = ({ partyId, partyName }: ReportParams): Party | null =>
  partyId
    ? {
        id: { value: partyId, displayValue: partyId },
        personalDetails: { firstName: "", lastName: "", fullName: partyName ?? "" },
      }
    : null;

/** The party that a report is about. If the user's own party is known, they can't choose another. */
export const PartyParameters = ({ values, isKnown }: { values: ReportParams; isKnown: boolean }) =>
  isKnown ? (
    <>
      <ReadOnly label={nls.labels.partyId} value={values.partyId} />
      <ReadOnly label={nls.labels.partyName} value={values.partyName} />
    </>
  ) : (
    <PartyInput
      required
      value={() => partyOf(values)}
      onChange={(party) => Object.assign(values, { partyId: party?.id.value ?? "", partyName: party?.personalDetails.fullName ?? "" })}
    />
  );
