import { makeObservable, observable, observableRef } from "mobx";
import type { Amount } from "@/base-models/values";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { freeUnits } from "./units";

/** An order as it was entered, with what the bank is sent and what the user reads of it. */
export interface OrderEntry<Order extends object = object> {
  order: Order;
  investmentAccount: string;
  body: object;
  /** The scheme; of a switch the one that is left and the one that is entered. */
  names: readonly string[];
  folio: string;
  /** By today's price, where units were asked for. */
  amount: Amount;
  /** Units were asked for, which may have another price by then. */
  provisional?: boolean;
  /** The units that it takes of a holding at once. */
  takes?: {
    holding: string;
    units: number;
    /** The fewest that its scheme allows. */
    least: number;
    /** The order for another number of units, where all that are free were asked for. */
    all?: (units: number) => OrderEntry<Order>;
  };
  rows: SectionedRows;
}

export type Stop = "fund" | "details" | "cart";

/** What an order takes of a holding. One for all that are free `yields` to another all but the fewest that may be asked for. */
const takenBy = ({ takes }: OrderEntry, holding: string, yields = false): number => {
  if (takes?.holding !== holding) return 0;
  return yields && takes.all ? Math.min(takes.units, Math.max(1, takes.least)) : takes.units;
};

/** Orders that are placed together, and the one that is on the form. */
export class OrderCart<Order extends object> {
  entries: readonly OrderEntry<Order>[] = [];
  order: Order;
  stop: Stop = "fund";
  /** The order on the form was opened for a fund that was chosen elsewhere: there the way back leads. */
  given = false;
  /** The entry that is on the form again. */
  changed: OrderEntry<Order> | null = null;
  /** The new order that its user has left to look at the others. */
  private left: { order: Order; stop: Stop } | null = null;

  /** `editable` makes records of those members that fields edit. */
  constructor(
    private readonly blank: () => Order,
    private readonly editable = (order: Order): Order => order,
  ) {
    this.order = this.recordOf(blank());
    makeObservable(this, { entries: observableRef, order: observableRef, stop: observable, changed: observableRef });
  }

  private recordOf = (order: Order): Order => observable(this.editable(order), {}, { deep: false });

  begin = (given: Partial<Order> = {}, stop: Stop = "fund"): void => {
    this.changed = null;
    this.given = false;
    this.order = this.recordOf({ ...this.blank(), ...given });
    this.stop = stop;
  };

  /** Begins with an order that was placed before, or with those that the bank has refused. Says whether there were any. */
  takeUp = (placed: Order | undefined, refused: readonly OrderEntry<Order>[] | undefined): boolean => {
    if (placed) this.begin(placed, "details");
    else if (refused) {
      this.entries = refused;
      this.go("cart");
    }
    return !!(placed ?? refused);
  };

  /** The units of a holding that the other orders of the cart are about to take. */
  takenFrom = (holding: string): number => {
    const yields = this.changed?.takes?.holding === holding;
    return this.entries.reduce((sum, entry) => sum + (entry === this.changed ? 0 : takenBy(entry, holding, yields)), 0);
  };

  /** In place of leaving everything, which would drop the whole cart: only the order on the form is given up. */
  get cancel(): (() => void) | undefined {
    if (!this.entries.length) return undefined;
    return () => {
      this.begin();
      this.stop = "cart";
    };
  }

  /** Whether the entry that is on the form again isn't there as the cart has it. */
  get differs(): boolean {
    return !!this.changed && JSON.stringify(this.order) !== JSON.stringify({ ...this.blank(), ...this.changed.order });
  }

  /** A new order, or the one that was begun. */
  another = (): void => {
    const { left } = this;
    this.begin();
    Object.assign(this, left);
    this.left = null;
  };

  /** Goes on with a fund that was picked from a list, in place of the entry that is being changed. */
  pick = (given: Partial<Order>): void => {
    const { changed } = this;
    this.begin(given, "details");
    this.changed = changed;
  };

  change = (entry: OrderEntry<Order>): void => {
    this.begin(entry.order, "details");
    this.changed = entry;
  };

  /** What is to be placed now: an order that stays alone needs no cart, others are gathered there. Once it is full, it is shown. */
  submit = (entry: OrderEntry<Order>, andAnother: boolean, most = Number.POSITIVE_INFINITY): readonly OrderEntry<Order>[] | undefined => {
    if (!andAnother && !this.entries.length) return [entry];
    this.keep(entry);
    if (andAnother && this.entries.length < most) this.another();
    return undefined;
  };
  keep = (entry: OrderEntry<Order>): void => {
    const { changed } = this;
    this.entries = changed ? this.entries.map((other) => (other === changed ? entry : other)) : [...this.entries, entry];
    if (changed) this.release(changed, entry);
    this.changed = null;
    this.stop = "cart";
  };

  /** What an order takes less of a holding than before goes to the one that was to take all the others; what it takes more comes from there. */
  private release({ takes }: OrderEntry<Order>, present?: OrderEntry<Order>): void {
    if (!takes) return;
    const { holding } = takes;
    let freed = takes.units - (present ? takenBy(present, holding) : 0);
    this.entries = this.entries.map((entry) => {
      if (!freed || entry === present || entry.takes?.holding !== holding || !entry.takes.all) return entry;
      const units = freeUnits(Math.max(takenBy(entry, holding, true), entry.takes.units + freed));
      freed -= units - entry.takes.units;
      return entry.takes.all(units);
    });
  }

  drop = (entry: OrderEntry<Order>): void => {
    this.entries = this.entries.filter((other) => other !== entry);
    this.release(entry);
    if (!this.entries.length) this.another();
  };

  go = (stop: Stop): void => {
    this.given = false;
    if (stop === "cart") this.left = { order: this.order, stop: this.stop };
    this.stop = stop;
  };
}
