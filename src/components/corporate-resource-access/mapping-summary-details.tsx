/*
 * Lets the user pick a module and shows how many of its attributes are mapped for a party, or for
 * one of its users. The choice belongs to the calling screen, which passes it in as an observable
 * record; here it gets its default once the modules are read. Each module and holder gets a fresh
 * Summary, which loads a SetUp and shows either the reason why nothing can be mapped or a table
 * leading to the details.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import { format } from "@/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { AccessModule, Subject } from "./access";
import { named } from "./access-details";
import { nls } from "./resource-access.texts";
import { fetchSetUp, type SetUp } from "./set-up";

const { info, columns: labels } = nls;

interface Props {
  partyId: string;
  /**
   * Left out for the access of the party itself. If it's given, the party's own modules limit what
   * can be mapped.
   */
  userId?: string;
  /** An observable record with the chosen module. The first one is chosen by default. */
  choice: { module: AccessModule | "" };
}

/** The choice of a module, and how many of its attributes a party or user can access. */
export const MappingSummary = observer(({ choice, ...holder }: Props) => {
  // Modules without an entry in nls.attributes are dropped, because Summary takes its texts from
  // there and would fail on undefined.
  const modules = useReading(
    async (): Promise<readonly Enumerated[]> => (await enumeration("accessModule")).filter(({ code }) => code in nls.attributes),
    ([first]) => {
      // An earlier choice is kept, since ||= assigns only while the module is empty. If no module
      // is left, it stays "" and no Summary is rendered.
      choice.module ||= (first?.code as AccessModule) ?? "";
    },
  );
  // The key of Summary combines module and holder, e.g. "CF maker". When either changes, React
  // mounts a new Summary instead of reusing the state of the previous one.
  const { module } = choice;
  return (
    <>
      <FormSection>
        <SelectField label={nls.fieldname.moduleName} required options={modules} {...field(choice, "module")} />
      </FormSection>
      {module && <Summary key={`${module} ${holder.userId ?? holder.partyId}`} subject={{ ...holder, module }} />}
    </>
  );
});

/** Returns the reason why nothing can be mapped. Undefined if there is none. */
function obstacleTo({ subject: { userId, module }, partyModules, attributes, names }: SetUp): string | undefined {
  // The order matters: a user whose party has no modules at all gets the general message, before
  // the one about a single module. For a party, partyModules is empty by design, so both checks
  // apply to users only.
  if (userId && !partyModules.length) return info.partySetupNotExist;
  // If the party has only CF and the user's module is SCF, the text is "Supply Chain Finance not
  // maintained for the Party".
  if (userId && !partyModules.includes(module)) return format(info.partySetupMissing, { module: names.module });
  // Counts the available attributes, not the chosen ones. With 4 available and 0 chosen there is
  // no obstacle, and mapping can begin.
  return attributes.length ? undefined : info.noData;
}

function Summary({ subject }: { subject: Subject }) {
  const dashboard = useDashboard();
  const { name, none, mapped, total } = nls.attributes[subject.module];
  return (
    <Loaded reading={useReading(() => fetchSetUp(subject))}>
      {(setUp) => {
        // A reason replaces the table and also hides the button, so the details can't be opened
        // from here.
        const obstacle = obstacleTo(setUp);
        const heading = named(nls.headings.summary, subject.module);
        // Used by both the button and the table row. The table has just one row, the SetUp itself,
        // from which the columns take their counts.
        const map = () => dashboard.loadComponent("attribute-details", { ...subject });
        return (
          <PageSection
            heading={heading}
            aside={
              !obstacle && (
                <Button variant="light" onClick={map}>
                  {nls.actions.map}
                </Button>
              )
            }
          >
            {obstacle ?? (
              <>
                {!setUp.chosen.length && <p>{none}</p>}
                <Table
                  label={heading}
                  rows={[setUp]}
                  columns={[
                    { key: "type", label: labels.resourceType, value: () => name },
                    { key: "mapped", label: mapped, value: ({ chosen }) => chosen.length },
                    { key: "total", label: total, value: ({ attributes }) => attributes.length },
                  ]}
                  onOpen={map}
                />
              </>
            )}
          </PageSection>
        );
      }}
    </Loaded>
  );
}
