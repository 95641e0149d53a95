/*
 * Shows an account's name, traits and balance, and lets the user change the nickname in a dialog.
 * The dialog is open as long as `entry` isn't null: `vm.edit` copies the nickname into it and the
 * text field changes that copy. `vm.save` and `vm.remove` send the change first and then close the
 * dialog, while `vm.leave` drops the copy without a call.
 */
import { ActionIcon } from "@mantine/core";
import { IconPencil } from "@tabler/icons-react";
import { joinTexts } from "@/base-models/formatters";
import { balanceOf } from "@/framework/elements/api/accounts/account";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Modal } from "@/framework/elements/api/display/modal";
import { FormattedValue } from "@/framework/elements/api/display/value";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { productName } from "@/records/accounts";
import styles from "./account-nickname.module.css";
import { nls } from "./texts";
import { accountNickname } from "./view-model";

const { labels } = nls.searchFields;

/** The header of an account's page, with the account's name and balance. */
export default screen(accountNickname, (vm) => {
  const { account, nickname, editable, entry } = vm;
  const { id, partyName, outstandingAmount } = account;
  // Compared by identity with `outstandingAmount` further down to choose the label, so a copy with
  // equal numbers would be labelled as a net balance. Without a balance, that block is left out.
  const balance = balanceOf(account);
  const product = productName(account);
  const change = nickname ? labels.edit : labels.add;
  // Uses `||` because the view model holds a missing nickname as an empty string, which `??` would
  // accept as the name.
  const name = nickname || product || partyName;
  // The second trait is a text that the heading doesn't show yet. With the nickname "Holiday" and
  // the product "Savings Plus", it's "Savings Plus"; without the nickname, the product is the
  // heading and the party name follows. If there is neither nickname nor product, the party name
  // is the heading and the missing product is filtered out.
  const traits = [id.displayValue, name === product ? partyName : product].filter(Boolean);
  return (
    <header className={styles.head}>
      <div>
        <h2>
          {name}
          {editable && (
            <ActionIcon
              variant="subtle"
              color="gray"
              aria-label={change}
              title={nickname ? labels.editText : labels.addText}
              onClick={vm.edit}
            >
              <IconPencil size={18} />
            </ActionIcon>
          )}
        </h2>
        <p>{joinTexts(traits, " · ")}</p>
      </div>
      {balance && (
        <div className={styles.balance}>
          <p>{balance === outstandingAmount ? labels.outStandingAmount : labels.netBalance}</p>
          <FormattedValue value={balance} />
        </div>
      )}
      {entry !== null && (
        <Modal title={change} size="sm" onClose={vm.leave}>
          <FormPage
            submit={labels.saveButton}
            onSubmit={vm.save}
            onCancel={vm.leave}
            more={
              nickname && (
                <CallButton variant="default" size="md" onClick={vm.remove}>
                  {labels.delete}
                </CallButton>
              )
            }
          >
            <TextField
              label={labels.nicknameInput}
              required={nls.messages.invalidNickname}
              invalid={nls.messages.invalidNickname}
              validator="ALPHANUMERIC_WITH_SPACE"
              maxLength={20}
              autoFocus
              {...field(vm, "entry")}
            />
          </FormPage>
        </Modal>
      )}
    </header>
  );
});
