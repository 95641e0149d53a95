import { Checkbox } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { format, withLabel } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import type { Answer } from "@/base-models/request";
import type { DashboardContext } from "@/framework/dashboard-context";
import { confirmParams } from "@/framework/elements/api/confirm-screen/confirm-params";
import type { ConfirmScreenParams } from "@/framework/elements/api/confirm-screen/confirmation";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { textsOf } from "@/framework/elements/api/display/value";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchFoundUserTypes } from "@/records/roles";
import { nls as generic } from "@/resources/nls/generic";
import { type Document, fetchUsersList, type PrintCriteria, type Printed, printUsers, type UserPrint } from "./model";
import { SelectedCount } from "./selected-count";
import { nls } from "./user-print-information.texts";

const { fieldname: labels, header, messages } = nls;
const documents = optionsOf(nls.documents);

/** The ways to send a password. */
export type Way = "print" | "email";

interface Variant {
  partyId: string;
  /** The ways to send a password that can be chosen for each user, with their labels. Without them, all passwords are printed. */
  ways?: Record<Way, string>;
  noEmail?: string;
  /** A search field for the type of password, with its options. */
  criteria?: { label: string; words: Record<string, string> };
  /** Called after the passwords were sent, with the users who get them in each way. */
  done: (answer: Answer<Printed>, dashboard: DashboardContext, chosen: Record<Way, UserPrint[]>) => Promise<void>;
}

/** The result of a search for a party that the bank doesn't know. */
const unknownParty: readonly UserPrint[] = [];

/**
 * Creates the screen that finds users whose passwords are to be sent, and sends them. Staff choose the users, the passwords and the ways.
 */
export const printPage = ({ partyId, ways, noEmail, criteria: passwords, done }: Variant) =>
  screen(
    ({ dashboard }: ComponentParams) => {
      const entered = observable<PrintCriteria>({
        userType: "",
        userName: "",
        partyId: "",
        firstName: "",
        lastName: "",
        emailId: "",
        mobileNumber: "",
        fromDate: "",
        toDate: "",
        passwordGenerationType: "",
        passwordType: "",
      });
      return viewModel({
        criteria: entered,
        types: reading(() => fetchFoundUserTypes(dashboard.userData.userProfile!)),
        /** The users who get passwords. If there are several ways, each way has its own users in `chosen`. */
        selected: [] as UserPrint[],
        chosen: observable({ print: [] as UserPrint[], email: [] as UserPrint[] }, {}, { deep: false }),
        documents: observable({ list: ["LOGIN"] as Document[] }),
        users: reading(
          async (criteria: PrintCriteria) => (await fetchUsersList(criteria)) ?? unknownParty,
          (found) => {
            if (found !== unknownParty) return;
            entered.partyId = "";
            showMessages(null, [messages.invalidInfo]);
          },
        ),
        choose(way: Way, rows: UserPrint[]) {
          this.chosen[way] = rows;
        },
        /**
         * Selects users. Those who are no longer selected are removed from every way. If all are selected at once, they get their passwords
         * in every available way. The types of password that they wait for are ticked, too.
         */
        select(rows: UserPrint[], atOnce = false) {
          const among = (of: readonly UserPrint[]) => of.filter((row) => rows.includes(row));
          if (!ways) this.chosen.print = rows;
          else if (atOnce) Object.assign(this.chosen, { print: rows, email: rows.filter(({ emailId }) => emailId) });
          else Object.assign(this.chosen, { print: among(this.chosen.print), email: among(this.chosen.email) });
          this.selected = rows;
          const waiting = documents
            .map(({ value }) => value)
            .filter((type) => rows.some(({ passwordTypes }) => passwordTypes?.includes(type)));
          if (waiting.length) this.documents.list = waiting;
        },
        async print() {
          const rows = this.users.value ?? [];
          const inOrder = (way: Way) => rows.filter((row) => this.chosen[way].includes(row));
          const [print, email] = [inOrder("print"), inOrder("email")];
          const entriesOf = (of: UserPrint[], way: Way) =>
            of.map(({ userID, printStatus }) => (ways ? `${userID}${printStatus}${way}` : userID));
          const entries = [...entriesOf(print, "print"), ...entriesOf(email, "email")];
          if (!this.selected.length) return showMessages(null, [messages.noneChosen]);
          if (this.selected.some((row) => ![...print, ...email].includes(row))) return showMessages(null, [messages.noWayChosen]);
          if (email.some((row) => !row.emailId)) return showMessages(null, [noEmail!]);
          await done(await printUsers(entries, this.documents.list), dashboard, { print, email });
        },
      });
    },
    (vm) => (
      <>
        <SearchPage<PrintCriteria, UserPrint>
          label={header.ariaLabelName}
          criteria={vm.criteria}
          results={vm.users}
          columns={[
            { key: "name", label: header.fullName, value: (user) => format(generic.common.name, user), rowHeader: true },
            { key: "userName", label: header.userName },
            !!ways && { key: "passwordTypes", label: labels.passwordType, options: documents },
            { key: "emailormobile", label: header.emailormobile, value: ({ emailId, mobileNumber }) => [emailId, mobileNumber] },
            { key: "printStatus", label: header.printStatus, options: optionsOf(nls.generated) },
            ...(["email", "print"] as const).map(
              (way) =>
                ways && {
                  key: way,
                  label: ways[way],
                  value: (row: UserPrint) => <Tick vm={vm} way={way} row={row} label={ways[way]} />,
                },
            ),
          ]}
          selected={vm.selected}
          onSelect={vm.select}
          cancels
        >
          <SelectField
            label={labels.userType}
            required={messages.userTypeMandatory}
            options={vm.types}
            {...field(vm.criteria, "userType")}
          />
          <TextField label={labels.userName} {...field(vm.criteria, "userName")} />
          <TextField label={partyId} {...field(vm.criteria, "partyId")} />
          <TextField label={labels.firstName} {...field(vm.criteria, "firstName")} />
          <TextField label={labels.lastName} {...field(vm.criteria, "lastName")} />
          <TextField label={labels.emailId} {...field(vm.criteria, "emailId")} />
          <TextField label={labels.mobileNumber} inputMode="tel" {...field(vm.criteria, "mobileNumber")} />
          <DateRange
            names={[labels.generatedFrom, labels.generatedTo]}
            from={field(vm.criteria, "fromDate")}
            to={field(vm.criteria, "toDate")}
          />
          <SelectField
            label={header.printStatus}
            options={optionsOf(nls.generated, ["New", "Reset"])}
            placeholder={labels.allPasswords}
            {...field(vm.criteria, "passwordGenerationType")}
          />
          {passwords && (
            <SelectField label={passwords.label} options={optionsOf(passwords.words)} {...field(vm.criteria, "passwordType")} />
          )}
        </SearchPage>
        {!!vm.users.value?.length && (
          <FormPage submit={nls.buttons.print} onSubmit={vm.print} onCancel={null} more={<SelectedCount of={vm.selected} />}>
            <PageSection>
              <CheckboxGroup label={header.documentList} required options={documents} {...field(vm.documents, "list")} />
            </PageSection>
          </FormPage>
        )}
      </>
    ),
    { heading: nls.pageTitle.printPwd, reads: "types" },
  );

interface TickProps {
  vm: { selected: readonly UserPrint[]; chosen: Record<Way, UserPrint[]>; choose: (way: Way, rows: UserPrint[]) => void };
  way: Way;
  row: UserPrint;
  label: string;
}

const Tick = observer(({ vm, way, row, label }: TickProps) => {
  const rows = vm.chosen[way];
  const ticked = rows.includes(row);
  return (
    <Checkbox
      aria-label={withLabel(label, [row.userName, ...textsOf(row.passwordTypes, { options: documents })].join(", "))}
      checked={ticked}
      disabled={!vm.selected.includes(row)}
      onChange={() => vm.choose(way, ticked ? rows.filter((other) => other !== row) : [...rows, row])}
    />
  );
});

export const concluded = (answer: Answer<Printed>, rows?: SectionedRows): ConfirmScreenParams =>
  confirmParams(answer, { transactionName: messages.transactionName }, rows);
