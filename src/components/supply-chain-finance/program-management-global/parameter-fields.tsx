/*
 * Renders the editable parameters of a program and the documents attached to it. The fields write
 * straight into the form's `entered` object, and being an observer makes the component follow
 * those changes, such as showing the number of days once automatic acceptance is switched on.
 * Stored documents and newly chosen files are kept apart, in `links` and `files`. The document
 * table can also be used without the form, as a plain list for downloading.
 */
import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import { dayOf, getDate } from "@/base-models/dates";
import { downloadContent } from "@/framework/elements/api/calls/contents";
import type { Option } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { FileInput, MB } from "@/framework/elements/api/fields/file-input";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { SupplyProgram, SupplyProgramDocument } from "@/records/supply-chain";
import { nls as generic } from "@/resources/nls/generic";
import { parameters as nls } from "./texts";
import type { ProgramForm } from "./view-model";

interface Props {
  /**
   * Owned by the form's view model. The fields change it in place, so nothing is handed back
   * through callbacks.
   */
  entered: ProgramForm["entered"];
  /** The program with which the form was opened. */
  program: SupplyProgram;
  /**
   * Locks the type and the code of the program, while the other parameters stay editable.
   */
  isEdit: boolean;
  types: Reading<readonly Option[]>;
}

/**
 * Each rule returns false for a valid entry and the error text otherwise. A code needs 3 to 20
 * letters, digits or underscores, so "AB" is refused and "AB_1" accepted. The end of validity must
 * lie after both today and the start, so a program can't end on the day it begins.
 */
export const ParameterFields = observer(({ entered, program, isEdit, types }: Props) => (
  <>
    <FormSection>
      <SelectField
        label={nls.type}
        required
        options={types}
        storedLabel={() => program.productDescription}
        disabled={isEdit}
        {...field(entered, "productCode")}
      />
      <TextField
        label={nls.programName}
        required
        maxLength={80}
        rule={(name) => !/^[\p{L}\p{N}][\p{L}\p{M}\p{Join_C}\p{N} .,&'/()-]*$/u.test(name) && nls.errors.programName}
        {...field(entered, "programName")}
      />
      <TextField
        label={nls.programCode}
        required
        maxLength={20}
        disabled={isEdit}
        rule={(code) => !/^\w{3,20}$/.test(code) && nls.errors.programCode}
        {...field(entered, "programCode")}
      />
      <DateField label={nls.validityFrom} required {...field(entered, "effectiveFrom")} />
      <DateField
        label={nls.validityTo}
        required
        rule={(date) => (date <= getDate("ISO_DATE") || date <= dayOf(entered.effectiveFrom)) && nls.errors.validityTo}
        {...field(entered, "expiresOn")}
      />
      <SwitchField label={nls.autoAccept} {...field(entered, "autoAcceptanceApplicable")} />
      {entered.autoAcceptanceApplicable && (
        <NumberField label={nls.autoAcceptDays} required min={1} max={365} {...field(entered, "autoAcceptanceDays")} />
      )}
      <SwitchField label={nls.autoFinance} help={nls.autoFinanceHelp} {...field(entered, "autoFinanceApplicable")} />
    </FormSection>
    <FormSection>
      {entered.links.length > 0 && (
        <ProgramDocuments
          links={entered.links}
          onDelete={(document) => {
            // Takes the document off the form's list without sending a request. The match is by
            // object identity, so the table has to pass back the very object it was given. Once
            // the last one is gone, the table disappears and the file input changes its label.
            entered.links = entered.links.filter((other) => other !== document);
          }}
        />
      )}
      <FileInput
        label={entered.links.length ? nls.uploadMore : nls.uploadDocuments}
        types={["pdf", "jpg", "png", "doc", "txt"]}
        maxSize={5 * MB}
        max={10}
        {...field(entered, "files")}
      />
    </FormSection>
  </>
));

interface DocumentsProps {
  links: readonly SupplyProgramDocument[];
  /**
   * Without this callback the rows have no delete action and can just be opened, which downloads
   * the file. A failed download is caught there, so it doesn't end as an unhandled rejection.
   */
  onDelete?: (document: SupplyProgramDocument) => void;
}

/** Lists the files that belong to a program. Each can be downloaded. */
export const ProgramDocuments = ({ links, onDelete }: DocumentsProps) => (
  <Table<SupplyProgramDocument>
    label={nls.uploadedDocuments}
    rows={links}
    columns={[{ key: "fileName", label: nls.uploadedDocuments }]}
    onOpen={({ contentId }) => void downloadContent(contentId.value).catch(() => {})}
    actions={onDelete && ((document) => [{ label: generic.common.delete, onClick: () => onDelete(document) }])}
  />
);
