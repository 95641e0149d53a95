import { makeAutoObservable, observableRef } from "mobx";
import { type Reading, reading } from "@/base-models/calls/reading";
import { helpDesk } from "@/framework/session/help-desk";
import { countUnread, type Unread } from "./unread";

/** The latest change that was sent, from any folder. Messages are reloaded only after it has been answered. */
let last: Promise<unknown> = Promise.resolve();

/** The messages of a folder, and which of them are ticked. The list is kept while one of them is open. */
export class MessageList<Row extends object> {
  /** The ticked messages' IDs. They identify messages that are ticked while the list reloads, which then stay ticked. */
  private ticked: readonly string[] = [];

  readonly rows: Reading<readonly Row[]>;

  constructor(
    read: () => Promise<readonly Row[]>,
    private readonly numberOf: (row: Row) => string,
    private readonly mailbox?: Unread,
  ) {
    this.rows = reading(read);
    makeAutoObservable<this, "numberOf" | "ticked" | "mailbox">(
      this,
      { rows: false, numberOf: false, ticked: observableRef, mailbox: false },
      { autoBind: true },
    );
  }

  async refresh(): Promise<void> {
    await last.catch(() => {});
    this.select([]);
    await Promise.all([this.rows.read(), this.count()]);
  }

  get selected(): Row[] {
    return this.rows.value?.filter((row) => this.ticked.includes(this.numberOf(row))) ?? [];
  }

  select(rows: Row[]): void {
    this.ticked = rows.map(this.numberOf);
  }

  /**
   * Changes messages, after earlier changes have been answered. Otherwise, marking a mail as read could arrive late and restore a deleted
   * mail.
   */
  change(call: () => Promise<boolean>): Promise<boolean> {
    const done = last.catch(() => {}).then(call);
    last = done;
    return done;
  }

  /** Changes a message outside the table, then updates the unread counts. */
  async changeOne(call: () => Promise<boolean>): Promise<boolean> {
    const done = await this.change(call);
    await this.count();
    return done;
  }

  /** Marks an opened message as read. If the help desk opens it on behalf of the customer, it stays unread. */
  async markRead(call: () => Promise<boolean>): Promise<void> {
    if (!helpDesk()) await this.changeOne(call);
  }

  /** Updates the unread counts. A failure isn't shown, because the messages themselves were loaded or changed. */
  private async count(): Promise<void> {
    await countUnread(this.mailbox, { showMessage: false }).catch(() => {});
  }
}
