import { makeAutoObservable, observableRef } from "mobx";
import { type Reading, reading } from "@/base-models/calls/reading";
import { helpDesk } from "@/framework/session/help-desk";
import { countUnread, type Unread } from "./unread";

/** What was sent last, from any folder. Messages are read again only after it. */
let last: Promise<unknown> = Promise.resolve();

/** A folder's messages with those that are ticked. It stays as it was while one of them is open. */
export class MessageList<Row extends object> {
  /** Their numbers: the list may be read anew while they are ticked. */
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

  /** Changes some messages. One change waits for the other: a mark of being read that arrived late would bring back what was deleted. */
  change(call: () => Promise<boolean>): Promise<boolean> {
    const done = last.catch(() => {}).then(call);
    last = done;
    return done;
  }

  /** Changes a message outside its table, then has the numbers of unread ones follow. */
  async changeOne(call: () => Promise<boolean>): Promise<boolean> {
    const done = await this.change(call);
    await this.count();
    return done;
  }

  /** Marks a message that was opened. The help desk looks at it in its reader's place, for whom it stays new. */
  async markRead(call: () => Promise<boolean>): Promise<void> {
    if (!helpDesk()) await this.changeOne(call);
  }

  /** What was read or changed holds also where the bank can't count: nothing is said of it then. */
  private async count(): Promise<void> {
    await countUnread(this.mailbox, { showMessage: false }).catch(() => {});
  }
}
