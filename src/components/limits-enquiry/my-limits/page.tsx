/*
 * Lets users pick whose limits to see, a touch point and a transaction, and shows one level of
 * limits at a time. A new touch point, or a switch between user and party, clears the limits and
 * loads them again, while a new transaction only selects others from those already loaded. Each
 * tab holds either the graph or the edit form, both loaded as components by name. The form gets
 * this page's view model as its rootModel, through which it reads the held limits and closes
 * itself.
 */
import { Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { configuration } from "@/base-models/constants/constants";
import { Component } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Modal } from "@/framework/elements/api/display/modal";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import type { LevelId } from "../levels";
import { nls } from "../user-limit.texts";
import { type MyLimits, tellsTransactions } from "./view-model";

const { header, messages, buttons } = nls.limitsInquiry;
/**
 * A name is preferred to a description, and the id is the last resort, so an entry without texts
 * can still be chosen. A list that isn't loaded stays undefined.
 */
const limitOptions = (list?: readonly { id: string; description?: string; name?: string }[]) =>
  list?.map(({ id, description, name }) => ({ value: id, label: name ?? description ?? id }));

/** The limits of a transaction by level, with their use. */
export const MyLimitsPage = observer(({ vm }: { vm: MyLimits }) => (
  <>
    <FormSection>
      {configuration.userSegment.startsWith("CORP") && (
        <RadioField
          label={header.myLimits}
          options={[
            { value: "user", label: header.userLimits },
            { value: "party", label: messages.party_limit },
          ]}
          {...field(vm, "whose", () => vm.chooseTouchPoint(vm.touchPoint))}
        />
      )}
      <SelectField
        label={messages.channel}
        required
        options={optionsFrom(vm.touchPoints, limitOptions)}
        {...field(vm, "touchPoint", vm.chooseTouchPoint)}
      />
      <SelectField
        label={messages.transactions}
        required
        options={optionsFrom(vm.transactions, limitOptions)}
        {...field(vm, "transaction", vm.chooseTransaction)}
      />
    </FormSection>
    {vm.touchPoint ? <Loaded reading={vm.limits}>{() => <Levels vm={vm} />}</Loaded> : <p>{messages.showInformation}</p>}
    {vm.group && (
      <Modal title={vm.group.title} onClose={() => (vm.group = null)}>
        <Rows
          rows={[
            { label: messages.groupNameMessage, value: vm.group.name },
            { label: messages.groupListMessage, value: vm.group.members },
          ]}
        />
      </Modal>
    )}
  </>
));

/**
 * Must be rendered within Loaded, as it takes the value of the limits for granted.
 */
const Levels = observer(({ vm }: { vm: MyLimits }) => {
  const { now, next, planned: later, today, firstDay, held } = vm.limits.value!;
  const { shown: level, tabs, transaction, accessPoint } = vm;
  // An empty map means that no transaction has limits at this touch point. The next check covers
  // the case in which others have some, but the chosen one has no tab to show.
  if (!now.size) return <p>{messages.noDataFoundMassage}</p>;
  if (!tabs.length) return <p style={{ whiteSpace: "pre-line" }}>{messages.nolimits}</p>;
  // Finds the selected level of the same transaction on another day. It's undefined if the level
  // doesn't exist on that day.
  const onDay = (levels: typeof now) => levels.get(transaction)?.find(({ id }) => id === level?.id);
  // A new key makes React mount the graph or form afresh, so neither keeps state from another
  // selection, e.g. when "PC_F_INTRNL TGL APINTERNET user true" ends in "party true". The last
  // part changes when the use of the limits becomes known.
  const key = `${transaction} ${level?.id} ${vm.touchPoint} ${vm.whose} ${!!held.use}`;
  const planned = later && onDay(later); // limits can't be changed if the first possible day isn't known
  return (
    <>
      <NavBar label={messages.navBarDescription} options={tabs} value={vm.level as LevelId} onChange={vm.chooseLevel}>
        {level &&
          (vm.isEditing && planned && firstDay ? (
            <Component key={key} name="my-target-linkages" params={{ level, planned, firstDay }} rootModel={vm} />
          ) : (
            <>
              <Component key={key} name="limits-graph" params={{ level, next: onDay(next), today, accessPoint }} />
              <Group mt="md">
                {vm.whose === "user" && planned && (
                  <Button title={messages.editLimitMessage} onClick={() => (vm.isEditing = true)}>
                    {messages.editLimits}
                  </Button>
                )}
                {level.id !== "TL" && level.id !== "CL" && (
                  <CallButton
                    variant="default"
                    title={tellsTransactions(level) ? messages.transactionGroup : messages.channelGroup}
                    onClick={() => vm.showGroup(level)}
                  >
                    {buttons.showGroupInformation}
                  </CallButton>
                )}
              </Group>
            </>
          ))}
      </NavBar>
      {!level && <p>{messages.chooseLevel}</p>}
    </>
  );
});
