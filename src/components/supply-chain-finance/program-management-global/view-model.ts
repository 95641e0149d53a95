/*
 * Prepares the state of the program form and turns it into the record that is reviewed before it
 * is sent. `formOf` reads the stored program if there is one, chooses what to fill in and returns
 * an observable copy of the editable values. The fields write to that copy, and the starting
 * program stays as it was. `review` then uploads new files, merges the copy into the starting
 * program and opens the review with the baseline, so the form must have loaded before it is
 * called.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { readBaseline } from "@/base-models/service/changes";
import { uploadOnce } from "@/framework/elements/api/calls/contents";
import { toSelectOption } from "@/framework/elements/api/display/options";
import { acceptStored } from "@/framework/elements/api/fields/held";
import { Progress } from "@/framework/elements/api/forms/progress";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchOwnParty } from "@/records/parties";
import type { SupplyProgram, SupplyProgramDocument } from "@/records/supply-chain";
import { fetchOwnCounterparties, programTypeOptions } from "../model";
import { fetchOwnProgram, newProgram, programOf, spokeFor } from "./program";

/**
 * If both are given, `program` decides which record is read from the bank, and `sentBack` decides
 * what the form shows.
 */
interface ProgramParams {
  /** A program to edit. */
  program?: SupplyProgram;
  /** The program from a request that an approver has sent back. */
  sentBack?: SupplyProgram;
}

async function formOf({ sentBack, program: given = sentBack }: ProgramParams) {
  // A program without a key has no stored record to read, so it gets neither a baseline nor locked
  // counterparties.
  const began = given?.keyId ? await readBaseline(() => fetchOwnProgram(given)) : undefined;
  const stored = began?.record;
  // What was asked for in the returned request takes precedence over the stored values. The stored
  // record is still kept beside it, for the summary and the locks.
  const begun = sentBack ?? stored;
  const program = begun ? programOf(begun) : newProgram();
  // Text fields work with strings, so null becomes an empty string here.
  const texts = {
    programName: program.programName ?? "",
    programCode: program.programCode ?? "",
    productCode: program.productCode ?? "",
    effectiveFrom: program.effectiveFrom ?? "",
    expiresOn: program.expiresOn ?? "",
  };
  // Without deep observation, arrays and files are kept as they are and a change is noticed when a
  // member is assigned. Adding to `links`, `files` or `linked` in place would not update the
  // screen; assign a new array instead.
  const entered = observable(
    {
      ...texts,
      autoAcceptanceApplicable: !!program.autoAcceptanceApplicable,
      autoAcceptanceDays: program.autoAcceptanceDays,
      autoFinanceApplicable: !!program.autoFinanceApplicable,
      links: (program.links ?? []) as readonly SupplyProgramDocument[],
      files: [] as File[],
      linked: (program.ScfTmProgramSpokeMasterDTO ?? []).flatMap(({ spokeId }) => spokeId ?? []),
    },
    {},
    { deep: false },
  );
  if (stored) acceptStored(entered, stored);
  return {
    program,
    began,
    stored,
    /** Counterparties with outstanding invoices have to stay in the program. */
    locked: (stored?.ScfTmProgramSpokeMasterDTO ?? []).flatMap(({ spokeId, outstandingInvoicesNo }) =>
      outstandingInvoicesNo > 0 ? (spokeId ?? []) : [],
    ),
    entered,
  };
}

export type ProgramForm = Awaited<ReturnType<typeof formOf>>;

export const programManagement = ({ params, dashboard }: ComponentParams<ProgramParams>) => {
  const vm = viewModel({
    isEdit: !!(params.program ?? params.sentBack)?.keyId,
    progress: new Progress(),
    types: reading(programTypeOptions),
    counterparties: reading(fetchOwnCounterparties),
    form: reading(() => formOf(params)),
    showsAttributes: false,
    // The form has no value until it has loaded, hence the optional access.
    entered: (): unknown => vm.form.value?.entered,
    async review() {
      const { program, entered, began: baseline, stored } = vm.form.value!;
      // Takes out the members that can't be copied as they are: `files` and `linked` don't belong
      // to the record, and `links` and the days are adapted below.
      const { files, linked, links, autoAcceptanceDays, ...rest } = entered;
      const sent: SupplyProgramDocument[] = [];
      // Files are uploaded one after another, so the new links keep the order of the files. If an
      // upload fails, the review isn't opened.
      for (const file of files) {
        const { contentId } = await uploadOnce(file);
        sent.push({ contentId, fileName: file.name });
      }
      // Falls back to the identifier if the counterparties haven't loaded or no longer contain
      // this one.
      const nameOf = (id: string) => vm.counterparties.value?.find(({ nonCustomerId }) => nonCustomerId === id)?.name ?? id;
      const [{ id }, types] = await Promise.all([fetchOwnParty(), vm.types.readValue()]);
      const spokes = program.ScfTmProgramSpokeMasterDTO;
      // The order matters: entered values replace those of the starting program, and the members
      // below replace both. The description is kept if the type is no longer offered but wasn't
      // changed. Days are dropped when automatic acceptance is off, so 5 days with the box cleared
      // become null. Counterparties that were already linked keep their terms: if A and B were
      // linked and A and C are selected, the result has the existing entry of A, a new one for C
      // and none for B.
      const data: SupplyProgram = {
        ...program,
        ...rest,
        anchorId: id.value,
        productDescription:
          types.map(toSelectOption).find(({ value }) => value === rest.productCode)?.label ??
          (rest.productCode === program.productCode ? program.productDescription : null),
        autoAcceptanceDays: rest.autoAcceptanceApplicable ? autoAcceptanceDays : null,
        links: [...links, ...sent],
        ScfTmProgramSpokeMasterDTO: linked.map(
          (id) => spokes?.find(({ spokeId }) => spokeId === id) ?? spokeFor(id, nameOf(id), rest.programCode),
        ),
      };
      // Opens the form again from the stored program, which `formOf` then reads afresh because it
      // has a key. What the user entered is not passed on.
      const onConflict = () => dashboard.loadComponent("program-management-global", { program: stored });
      await dashboard.loadComponent("create-program-review", { data, baseline, onConflict });
    },
  });
  return vm;
};
