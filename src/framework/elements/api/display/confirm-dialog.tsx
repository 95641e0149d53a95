import { Button, Group } from "@mantine/core";
import type { ReactNode } from "react";
import { nls } from "@/resources/nls/generic";
import { clickGuard, onlyOnce } from "../calls/click-guard";
import { Modal } from "./modal";

interface Props {
  title: string;
  text: string;
  /** The answers' words, where they aren't the usual ones. */
  yes?: string;
  no?: string;
  /** It can't be undone: the button is red. */
  final?: boolean;
  /** The answer only leads elsewhere. */
  sendsNothing?: boolean;
  onYes: () => void;
  /** Whoever asks takes the question away once what was agreed to is done. */
  stays?: boolean;
  busy?: boolean;
  onNo?: () => void;
  /** After either answer. */
  onClose: () => void;
  /** What the user can do before answering. */
  more?: ReactNode;
}

interface NoteProps {
  title: string;
  children: ReactNode;
  /** The button's word, where that isn't the usual one. */
  close?: string;
  onClose: () => void;
}

/** Tells something that the user has to take note of. */
export const InfoDialog = ({ title, children, close = nls.common.ok, onClose }: NoteProps) => (
  <Modal title={title} size="sm" onClose={onClose}>
    {typeof children === "string" ? <p>{children}</p> : <div>{children}</div>}
    <Group justify="end">
      <Button onClick={onClose} data-autofocus>
        {close}
      </Button>
    </Group>
  </Modal>
);

/** Asks before something is done that can't be taken back. Escape says no. */
export function ConfirmDialog({
  title,
  text,
  yes = nls.common.yes,
  no = nls.common.no,
  final,
  sendsNothing,
  onYes,
  stays,
  busy,
  onNo,
  onClose,
  more,
}: Props) {
  const answer = (then?: () => void) => () => {
    onClose();
    then?.();
  };
  return (
    <Modal title={title} size="sm" onClose={answer(onNo)}>
      <p>{text}</p>
      <Group justify="end">
        {more}
        <Button variant="default" onClick={answer(onNo)} data-autofocus>
          {no}
        </Button>
        <Button
          color={final ? "red" : undefined}
          loading={stays && busy}
          onClick={stays ? onYes : answer(onYes)}
          {...(sendsNothing ? onlyOnce : clickGuard)}
        >
          {yes}
        </Button>
      </Group>
    </Modal>
  );
}
