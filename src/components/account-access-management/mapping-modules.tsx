/*
 * Renders a form in which the user decides, for one type of account at a time, whether later
 * accounts are included and which of the present ones are chosen. The tab in `vm` picks the type,
 * and the radio buttons and the table write `auto` and `chosen` straight into that type's part of
 * `setUp`. As those parts are observable and the component is an observer, each change shows at
 * once. The choices therefore outlast a change of tab, and `vm.next` receives them for all types
 * together.
 */
import { observer } from "mobx-react-lite";
import { format } from "@/base-models/formatters";
import { Markup } from "@/framework/elements/api/display/markup";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { accessPlaceOf } from "@/records/access-levels";
import { nls as generic } from "@/resources/nls/generic";
import type { AccessExclusion } from "./access-exclusion";
import { nls } from "./access-management.texts";
import { columns } from "./account-columns";
import styles from "./mapping-modules.module.css";
import { aboutSubject, type SetUp } from "./set-up";

const { headers, common, messages } = nls;

/** The first step: the accounts of each type that can be accessed. The next step is about the transactions. */
export const MappingModules = observer(({ vm, setUp }: { vm: AccessExclusion; setUp: SetUp }) => {
  // This is the object inside `setUp`, not a copy, so the assignments below change the set-up
  // itself. The `!` relies on `vm.tab` being one of the set-up's types: for a linked party these
  // are only CSA, TRD and LON, so a tab of VER would find nothing and the next line would throw.
  // The keys with the type give each tab its own radio field and table.
  const access = setUp.types.find(({ type }) => type === vm.tab)!;
  const accountType = nls.navLabels[access.type];
  return (
    <FormPage sendsNothing submit={generic.common.next} onSubmit={() => vm.next(setUp)} onBack={vm.back} onCancel={vm.cancel}>
      <PendingApproval endpoint={accessPlaceOf(setUp.subject)} />
      <PageSection>
        <Rows rows={aboutSubject(setUp)} />
      </PageSection>
      <PageSection heading={headers.Mappingmodules}>
        <NavBar
          label={headers.acctTabs}
          options={setUp.types.map(({ type: id }) => ({ id, label: nls.navLabels[id] }))}
          {...field(vm, "tab", (tab) => vm.visited.add(tab))}
        >
          <RadioField
            key={access.type}
            label={nls.fieldname.mappingType}
            required={false}
            options={[
              { value: true, label: common.auto },
              { value: false, label: common.manual },
            ]}
            {...field(access, "auto")}
          />
          <Markup className={styles.policy} html={format(messages.tooltip.autoManualMessage, { accountType, accountType1: accountType })} />
          <Table
            key={`${access.type} accounts`}
            label={nls.lists[access.type]}
            rows={access.accounts}
            columns={columns}
            empty={headers.noAccountsAvailable}
            selected={access.chosen}
            onSelect={(chosen) => (access.chosen = chosen)}
            selectable={({ taskIds }) => taskIds.length > 0 && !vm.isMapped}
            selectAll={common.select}
          />
        </NavBar>
      </PageSection>
    </FormPage>
  );
});
