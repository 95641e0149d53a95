/*
 * Shows the categories as a list that staff edit in place and reorder by dragging or with arrow
 * buttons. The view model holds the data and the changes, while the list itself only keeps which
 * row is being dragged. Moves are collected there and sent together by Update Priority, whereas a
 * draft or a deletion is sent by itself. An open draft locks the rest: rows can't be dragged,
 * their buttons are gone, and both buttons below the list are disabled.
 */
import { ActionIcon, Avatar, Button, Group } from "@mantine/core";
import { IconArrowDown, IconArrowUp } from "@tabler/icons-react";
import { useState } from "react";
import { format, withLabel } from "@/base-models/formatters";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { clickGuard } from "@/framework/elements/api/calls/click-guard";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { Help } from "@/framework/elements/api/display/help";
import { Modal } from "@/framework/elements/api/display/modal";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { initialsOf } from "@/framework/elements/api/people/portrait";
import { screen } from "@/framework/screen";
import type { BillerCategory } from "@/records/billers";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../manage-category.texts";
import { CategoryForm } from "./category-form";
import { iconOf } from "./icon";
import styles from "./manage-category.module.css";
import { type CategoryOutcome, type ManageCategory, manageCategory } from "./view-model";

const { heading, labels, messages, confirmScreen, moves } = nls;

/**
 * Draws the open draft in place of the row that it changes, or after the last row if it's new. The
 * row is found by identity, not by ID, so the draft has to hold the very object that's in
 * `vm.rows`.
 */
function CategoryRows({ vm }: { vm: ManageCategory }) {
  // The present position of the row being dragged, or null if there is none.
  const [dragged, setDragged] = useState<number | null>(null);
  // There's room for only one draft, so another edit has to wait until it's saved or cancelled.
  const free = !vm.draft;
  return (
    <ol className={styles.rows} aria-label={labels.billerCategories}>
      {vm.rows.map((category, at) =>
        vm.draft?.category === category ? (
          <li key={category.id}>
            <CategoryForm draft={vm.draft} onSave={vm.save} onCancel={vm.cancel} />
          </li>
        ) : (
          <li
            key={category.id}
            className={styles.row}
            draggable={free}
            data-dragged={dragged === at || undefined}
            onDragStart={(event) => {
              event.dataTransfer.setData("text/plain", category.name); // Safari drags nothing without it
              setDragged(at);
            }}
            onDragOver={(event) => {
              // A drag that didn't start on a row, such as a file from the desktop, is ignored.
              if (dragged === null) return;
              // Browsers refuse a drop by default. Cancelling the event makes the row a valid
              // target.
              event.preventDefault();
              // Rows change places during the drag, not on the drop. Dragging A down through A, B,
              // C calls move(0, 1), then move(1, 2), which gives B, A, C and then B, C, A.
              vm.move(dragged, at);
              // Follows the row to its new place. Otherwise the next event would move the row that
              // has taken the old one.
              setDragged(at);
            }}
            onDragEnd={() => setDragged(null)}
          >
            <Row vm={vm} category={category} at={at} free={free} />
          </li>
        ),
      )}
      {vm.draft && !vm.draft.category && (
        <li>
          <CategoryForm draft={vm.draft} onSave={vm.save} onCancel={vm.cancel} />
        </li>
      )}
    </ol>
  );
}

/**
 * One category with its buttons, by which it can also be moved without dragging. `at` counts from
 * 0, so `!at` disables moving up in the first row, and the last row can't go down.
 */
const Row = ({ vm, category, at, free }: { vm: ManageCategory; category: BillerCategory; at: number; free: boolean }) => (
  <>
    <Avatar src={iconOf(category)} size="md" aria-hidden>
      {initialsOf(category.name)}
    </Avatar>
    <div className={styles.name}>
      <strong>{category.name}</strong>
      <span>{withLabel(labels.mappedBiller, category.billerCount)}</span>
    </div>
    {free && (
      <Group gap={4}>
        <ActionIcon variant="subtle" aria-label={format(moves.up, category)} disabled={!at} onClick={() => vm.move(at, at - 1)}>
          <IconArrowUp size={18} />
        </ActionIcon>
        <ActionIcon
          variant="subtle"
          aria-label={format(moves.down, category)}
          disabled={at === vm.rows.length - 1}
          onClick={() => vm.move(at, at + 1)}
        >
          <IconArrowDown size={18} />
        </ActionIcon>
        <Button
          variant="subtle"
          size="compact-md"
          aria-label={`${generic.common.edit} ${category.name}`}
          onClick={() => vm.begin(category)}
        >
          {generic.common.edit}
        </Button>
        <ConfirmAction
          variant="subtle"
          size="compact-md"
          label={labels.deleteCategory}
          heading={withLabel(labels.deleteCategory, category.name)}
          final
          question={labels.deleteCategoryMsg}
          onClick={() => vm.remove(category)}
        />
      </Group>
    )}
  </>
);

/**
 * Tells how a change ended. The reference number is left out if the answer had none. Closing
 * clears `vm.outcome`, which takes the dialog away.
 */
const Success = ({ outcome, onClose }: { outcome: CategoryOutcome; onClose: () => void }) => (
  <Modal title={outcome.message} size="sm" onClose={onClose}>
    {outcome.reference && <p>{format(labels.referenceNo, { refNO: outcome.reference })}</p>}
    <p>
      {confirmScreen.status} {outcome.status}
    </p>
    <Button data-autofocus onClick={onClose}>
      {generic.common.ok}
    </Button>
  </Modal>
);

/** The categories of billers, in the order in which customers see them. The bank's staff can add, change, move and delete them. */
export default screen(
  manageCategory,
  (vm) => (
    <Help topic="biller-manage-category">
      <PageSection heading={heading.infoHeader}>
        <p>{messages.categoryNote}</p>
        <p>{messages.categoryIconNote}</p>
        <p>{messages.changePriority}</p>
      </PageSection>
      <PageSection heading={labels.billerCategories}>
        <Loaded reading={vm.categories}>
          {() => (
            <>
              {!vm.rows.length && !vm.draft && <EmptyState title={labels.noData} />}
              <CategoryRows vm={vm} />
            </>
          )}
        </Loaded>
      </PageSection>
      <Group mt="md">
        <Button disabled={!!vm.draft} onClick={() => vm.begin()}>
          {labels.addCategory}
        </Button>
        <CallButton variant="default" disabled={!vm.order || !!vm.draft} onClick={vm.saveOrder} {...clickGuard}>
          {labels.updatePriority}
        </CallButton>
      </Group>
      {vm.outcome && <Success outcome={vm.outcome} onClose={vm.close} />}
    </Help>
  ),
  { heading: heading.manageCategory, reads: "categories" },
);
