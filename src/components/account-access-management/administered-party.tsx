import { observer } from "mobx-react-lite";
import { configuration } from "@/framework/constants/constants";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { type Bound, currentOf } from "@/framework/elements/api/fields/field-state";
import { PartyInput } from "@/framework/elements/api/people/party-input";
import { fetchOwnParty, type Party } from "@/records/parties";

/** The party that an administrator works on: the bank's staff find any, a company's administrator has the own one. */
export const AdministeredParty = observer((party: Bound<Party | null>) => {
  const isOwn = configuration.userSegment === "CORPADMIN";
  const own = useReading(async () => {
    if (isOwn && !currentOf(party)) party.onChange(await fetchOwnParty());
    return true;
  });
  if (!isOwn) return <PartyInput {...party} />;
  return <Loaded reading={own}>{() => <PartyInput readOnly {...party} />}</Loaded>;
});
