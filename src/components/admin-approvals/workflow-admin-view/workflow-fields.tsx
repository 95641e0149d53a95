/*
 * Renders the form for a workflow and changes its levels in place, relying on the observer to
 * render again after a push or splice. The section keys contain the number of levels, so adding or
 * deleting one remounts them all: "0 of 3" becomes "0 of 2", and no input keeps state from a level
 * that has moved. A user chosen at one level isn't offered at another. The delete button stands
 * outside the null Tracker, so it can still check the surrounding form.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { format } from "@/base-models/formatters";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { Tracker } from "@/framework/elements/api/fields/validation-group";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { newUserChoice } from "@/framework/elements/api/people/user-choice";
import { UserInput } from "@/framework/elements/api/people/user-input";
import { canApprove } from "../approver";
import { nls } from "../workflow-admin/texts";
import { DeleteLevel } from "./delete-level";
import { type Edited, isChosen } from "./edited";

const { workflow: labels, info } = nls;

/**
 * At this many levels the button for adding another disappears. The last remaining level can't be
 * deleted, so the form keeps between one and five.
 */
const longest = 5;

/**
 * Turns an index that starts at 0 into a level number that starts at 1: index 0 with "Level
 * {level}" gives "Level 1".
 */
export const levelText = (text: string, at: number): string => format(text, { level: String(at + 1) });

/** The fields for a workflow's name and for the approver at each level. */
export const WorkflowFields = observer(({ workflow }: { workflow: Edited }) => (
  <>
    <FormSection heading={labels.details}>
      <TextField label={labels.workflowCode} required={info.empty} maxLength={40} {...field(workflow, "name")} />
      <TextField label={labels.workflowDescription} required={info.empty} maxLength={80} {...field(workflow, "description")} />
    </FormSection>
    {workflow.levels.map((level, at) => (
      <FormSection
        // biome-ignore lint/suspicious/noArrayIndexKey: a level is identified by its number
        key={`${at} of ${workflow.levels.length}`}
        heading={levelText(labels.level, at)}
        help={!isChosen(level) && info.noApprover}
      >
        <Tracker value={null}>
          <UserInput
            label={levelText(labels.selectApprover, at)}
            choice={level}
            partyId={workflow.partyId ?? undefined}
            offers={(user) => canApprove(user) && !workflow.levels.some((other) => other !== level && other.selectedUser === user.username)}
          />
        </Tracker>
        {workflow.levels.length > 1 && (
          <DeleteLevel
            label={levelText(labels.deleteLevel, at)}
            isChosen={isChosen(level)}
            onDelete={() => workflow.levels.splice(at, 1)}
          />
        )}
      </FormSection>
    ))}
    {workflow.levels.length < longest && (
      <Button variant="default" onClick={() => workflow.levels.push(newUserChoice())}>
        {labels.addWorkflow}
      </Button>
    )}
  </>
));
