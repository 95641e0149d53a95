import { format } from "@/base-models/formatters";
import type { SupplyProgramEntry, SupplyRelation, SupplyRole } from "@/records/supply-chain";
import type { ProgramEntry } from "../model";
import { roles } from "../role-window";
import { nls } from "./texts";

export interface ProgramRow extends SupplyProgramEntry {
  noOfCounterparties: number;
  userRole?: string;
}

/** Returns the company's relation and role in a program as a text. Undefined if the bank doesn't return both. */
export const roleText = (relation?: SupplyRelation, role?: SupplyRole): string | undefined =>
  relation &&
  role &&
  format(nls.roleText, { relation: nls.relations[relation], role: roles.find(({ value }) => value === role)?.label ?? role });

/** Returns one row for each program. If the bank still has to authorise a change, it's the current program, marked as modified. */
export const programRows = (entries: readonly ProgramEntry[]): ProgramRow[] =>
  entries
    .flatMap(({ details }) =>
      details.length > 1
        ? details
            .filter(({ programStatusCode }) => programStatusCode === "ACTIVE")
            .map((program) => ({ ...program, programStatusCode: "MODIFIED", programStatus: nls.modified }))
        : details,
    )
    .map((program) => ({
      ...program,
      noOfCounterparties: (program.ScfTmProgramSpokeMasterDTO ?? []).length,
      userRole: roleText(program.relation, program.role),
    }));
