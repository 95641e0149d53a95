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

/** The types that matter at a glance. */
const types: Partial<Record<AccessAccountType, string>> = { CSA: nls.navLabels.CSA, TRD: labels.tdMapping, LON: nls.navLabels.LON };

/** How far the accounts of a party and of those linked to it are mapped, with the way to each mapping. */
export function AccessSummary({ mappings }: { mappings: readonly AccountMapping[] }) {
  const dashboard = useDashboard();
  const wayTo = (subject: AccessSubject, label: string) => (
    <Button variant="light" onClick={() => dashboard.loadComponent(levelOf(subject).screen, { ...subject })}>
      {label}
    </Button>
  );
  /** A user reaches no account before the party does. */
  const wayToParty = ({ userId, ...party }: AccessSubject) => wayTo(party, levelName(party));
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
