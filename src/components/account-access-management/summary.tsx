/*
 * Renders a section for each mapping, with the notice, a table of counts and a button for the next
 * sensible step. An open mapping leads to its own form. If it isn't open, a user's mapping leads
 * to the access of the party, provided that screen can be opened, and a party's mapping leads to
 * the preferences of the party that owns the accounts.
 */
import { Button } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { canOpen } from "@/framework/elements/api/links/offered";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import type { AccessAccountType, AccessSubject } from "@/records/account-access";
import { nls } from "./access-management.texts";
import { levelName, levelOf } from "./levels";
import type { AccountMapping } from "./mappings";

const { fieldname: labels, headers, common } = nls;

/** The types of accounts that the summary shows. */
const types: Partial<Record<AccessAccountType, string>> = { CSA: nls.navLabels.CSA, TRD: labels.tdMapping, LON: nls.navLabels.LON };

/** How many accounts a party or user can access, for the party and for each linked party, with buttons to change this. */
export function AccessSummary({ mappings }: { mappings: readonly AccountMapping[] }) {
  // Read here because a hook can't be called in the click handlers, which use it later.
  const dashboard = useDashboard();
  const wayTo = (subject: AccessSubject, label: string) => (
    <Button variant="light" onClick={() => dashboard.loadComponent(levelOf(subject).screen, { ...subject })}>
      {label}
    </Button>
  );
  /** A user can't access any account before the party can, so this button leads to the party's access. */
  const wayToParty = ({ userId, ...party }: AccessSubject) => wayTo(party, levelName(party));
  // A party with two linked parties gets three sections. The key falls back to a fixed text for
  // the party's own accounts, which have no `relatedPartyId`. The mapping's `types` are renamed to
  // `access`, as `types` is the map of labels above. That map also filters the rows: of the six
  // types of a party's own accounts, LER, VER and VRA are left out and three rows remain. A new
  // mapping that is open shows its notice and the table together.
  return mappings.map(({ subject, related, notice, isOpen, isNew, types: access }) => (
    <PageSection
      key={subject.relatedPartyId ?? ""}
      heading={related ? headers.linkedpartyAccount : headers.ownAccount}
      caption={related && format(labels.partyNameHeading, related)}
      aside={
        isOpen ? (
          wayTo(subject, isNew ? labels.mapAccts : common.map)
        ) : subject.userId ? (
          canOpen("access-management-base") && wayToParty(subject)
        ) : (
          <ScreenButton variant="light" to="preference-base" params={{ partyId: subject.relatedPartyId ?? subject.partyId }}>
            {labels.preferences}
          </ScreenButton>
        )
      }
    >
      {notice && <p>{notice}</p>}
      {access && (
        <Table
          label={headers.summary}
          rows={access.filter(({ type }) => types[type])}
          columns={[
            { key: "type", label: labels.accountType, value: ({ type }) => types[type] },
            { key: "total", label: labels.totalAccts, value: ({ accounts }) => accounts.length },
            { key: "mapped", label: labels.mappedAccts, value: ({ chosen }) => chosen.length },
          ]}
        />
      )}
    </PageSection>
  ));
}
