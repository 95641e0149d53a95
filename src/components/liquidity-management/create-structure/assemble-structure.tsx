/*
 * Shows one of three views: a list to choose the header from, a form to create one, or the tree
 * with its actions. In the tree, linking and replacing take two steps: a drop or an action sets
 * vm.task, and the dialog for that task then calls the view model with the place stored in it.
 * Removing needs no task, only the user's answer to a question. The component itself remembers
 * just the account being dragged.
 */
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import { device } from "@/base-models/device";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Modal } from "@/framework/elements/api/display/modal";
import { PageSection } from "@/framework/elements/api/display/page-section";
import type { LiquidityAccount } from "@/records/liquidity";
import { numberOf } from "../structure";
import { isNotional } from "../structure-tree";
import { StructureView } from "../structure-view";
import styles from "./assemble-structure.module.css";
import { nls } from "./assemble-structure.texts";
import { NotionalAccountDetails } from "./notional-account-details";
import { SelectOne, SelectSeveral } from "./select-structure-account";
import { nls as steps } from "./texts";
import type { CreateStructure } from "./view-model";

const { labels } = nls;

/** Lets the user link the chosen accounts into a tree, starting with its header. */
export const AssembleStructure = observer(({ vm }: { vm: CreateStructure }) => {
  const { tree, task, available } = vm;
  // A ref rather than state, because nothing on the screen depends on it. It carries the account
  // object from the start of the drag to the drop, as the drag data can hold only text.
  const dragged = useRef<LiquidityAccount | null>(null);
  // Serves both dialogs, since each is shown only while vm.task has its deed.
  const close = () => {
    vm.task = null;
  };
  // A sweep gets one of the available accounts as its header. This test has to come before the
  // next one, which takes a missing tree of whatever other type and offers to create the header
  // instead.
  if (!tree && vm.treeType === "Sweep")
    return (
      <PageSection heading={labels.overlayHeader}>
        <SelectOne deed="add" accounts={available} onChoose={vm.setHeader} />
      </PageSection>
    );
  if (!tree) return <NotionalAccountDetails onAdd={vm.createHeader} />;
  // From here on there is a tree. The list to drag from is left out on small devices and when no
  // account is available; on small devices the Link action does the same job.
  return (
    <>
      {!device.small && available.length > 0 && (
        <PageSection heading={labels.available} caption={labels.hint}>
          <ul className={styles.free} aria-label={labels.available}>
            {available.map((account) => {
              const { accountKey, accountDesc } = account.accountDetails;
              return (
                <li
                  key={numberOf(account)}
                  draggable
                  onDragStart={(event) => {
                    // Some browsers start a drag only if it carries data. The drop below doesn't
                    // read this text; it uses the ref.
                    event.dataTransfer.setData("text/plain", accountKey.accountNo.displayValue);
                    dragged.current = account;
                  }}
                  onDragEnd={() => {
                    // The browser fires this after the drop, so the drop still finds the account.
                    // It also runs when a drag is abandoned, so that a later drop of something
                    // else finds null.
                    dragged.current = null;
                  }}
                >
                  {accountKey.accountNo.displayValue}
                  <small>
                    {accountDesc}, {accountKey.ccyId}
                  </small>
                </li>
              );
            })}
          </ul>
        </PageSection>
      )}
      <PageSection
        heading={steps.linkAccounts}
        aside={
          <CallButton variant="default" onClick={vm.validate}>
            {labels.validate}
          </CallButton>
        }
      >
        <StructureView
          tree={tree}
          types={vm.types.value}
          onDrop={(place) => {
            // Ignores things that were dragged from elsewhere, such as selected text. A drop links
            // nothing yet: it opens the dialog with this account ticked, where the user can add
            // others and set priorities.
            if (dragged.current) vm.task = { deed: "link", place, picked: dragged.current };
          }}
          actions={(place) => [
            available.length > 0 && {
              label: labels.link,
              onClick: () => {
                // Without a picked account, the dialog opens with nothing ticked.
                vm.task = { deed: "link", place };
              },
            },
            available.length > 0 &&
              !isNotional(place.account) && {
                label: labels.replace,
                onClick: () => {
                  vm.task = { deed: "replace", place };
                },
              },
            { label: labels.remove, question: `${labels.removeMessage1} ${labels.removeMessage2}`, onClick: () => vm.remove(place) },
          ]}
        />
      </PageSection>
      {task?.deed === "link" && (
        <Modal title={labels.childAccountLinkHeader} size="xl" onClose={close}>
          <SelectSeveral
            accounts={available}
            picked={task.picked}
            method={vm.methodBelow(task.place)}
            choice={vm.treeType === "Hybrid"}
            onLink={(links, method) => vm.link(task.place, links, method)}
            onCancel={close}
          />
        </Modal>
      )}
      {task?.deed === "replace" && (
        <Modal title={labels.replaceOverlayHeader} size="xl" onClose={close}>
          <SelectOne deed="replace" accounts={available} onChoose={(account) => vm.replace(task.place, account)} />
        </Modal>
      )}
    </>
  );
});
