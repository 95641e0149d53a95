import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { configuration } from "@/base-models/constants/constants";
import { useDashboard } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { type BindingProps, fieldValue } from "@/framework/elements/api/fields/field-state";
import { PartyInput } from "@/framework/elements/api/people/party-input";
import { fetchOwnParty, type Party } from "@/records/parties";
import { nls as generic } from "@/resources/nls/generic";

/**
 * The party whose access is managed. The bank's staff can search for any party, while a company's administrator always has the own company.
 */
export const AdministeredParty = observer((party: BindingProps<Party | null>) => {
  const isOwn = configuration.userSegment === "CORPADMIN";
  const own = useReading(
    async () => (isOwn && !fieldValue(party) ? fetchOwnParty() : null),
    (found) => found && party.onChange(found),
  );
  if (!isOwn) return <PartyInput {...party} />;
  return (
    <Loaded reading={own} needed>
      {() => <PartyInput readOnly {...party} />}
    </Loaded>
  );
});

/** A button that leads back. The bank's staff can then choose another party, while a company's administrator leaves the screen. */
export const BackToParties = ({ onChange }: Pick<BindingProps<Party | null>, "onChange">) => {
  const dashboard = useDashboard();
  const leave = () => (configuration.userSegment === "CORPADMIN" ? dashboard.hideDetails() : onChange(null));
  return (
    <div>
      <Button variant="subtle" size="md" onClick={leave}>
        {generic.common.back}
      </Button>
    </div>
  );
};
