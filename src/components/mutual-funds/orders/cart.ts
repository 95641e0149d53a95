import { makeObservable, observable, observableRef } from "mobx";
import type { Amount } from "@/base-models/values";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { freeUnits } from "./units";

/** An order, with the request that is sent to the bank and the rows that the user sees. */
export interface OrderEntry<Order extends object = object> {
  order: Order;
  investmentAccount: string;
  body: object;
  /** The name of the scheme. For a switch, the scheme that is sold and the one that is bought. */
  names: readonly string[];
  folio: string;
  /** If units were ordered, the amount at today's price. */
  amount: Amount;
  /** True if units were ordered, as their price may change until the order is carried out. */
  provisional?: boolean;
  /** The units that the order takes from a holding at once. Missing for purchases and plans. */
  takes?: {
    holding: string;
    units: number;
    /** The minimum number of units, according to the scheme. */
    least: number;
    /** Returns the same order for another number of units. Only given if the customer has ordered all available units. */
    all?: (units: number) => OrderEntry<Order>;
  };
  rows: SectionedRows;
}

export type Stop = "fund" | "details" | "cart";

/**
 * Returns how many units an order takes from a holding. If it's for all available units and `yields`, it needs only the minimum, and
 * another order can have the rest.
 */
const takenBy = ({ takes }: OrderEntry, holding: string, yields = false): number => {
  if (takes?.holding !== holding) return 0;
  return yields && takes.all ? Math.min(takes.units, Math.max(1, takes.least)) : takes.units;
};

/** The orders that are placed together, and the one on the form. */
export class OrderCart<Order extends object> {
  entries: readonly OrderEntry<Order>[] = [];
  order: Order;
  stop: Stop = "fund";
  /** True if the form was opened for a fund that was chosen on another screen. "Back" then returns there. */
  given = false;
  /** The entry of the cart that is being changed on the form. Null for a new order. */
  changed: OrderEntry<Order> | null = null;
  /** The unfinished new order that the user left to look at the cart. */
  private left: { order: Order; stop: Stop } | null = null;

  /** `editable` turns those members into observable records that fields edit. */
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

  /** Starts with an order that is to be changed, or with orders that the bank has refused. Returns false if there are neither. */
  takeUp = (placed: Order | undefined, refused: readonly OrderEntry<Order>[] | undefined): boolean => {
    if (placed) this.begin(placed, "details");
    else if (refused) {
      this.entries = refused;
      this.go("cart");
    }
    return !!(placed ?? refused);
  };

  /** Returns how many units of a holding the other orders in the cart take. */
  takenFrom = (holding: string): number => {
    const yields = this.changed?.takes?.holding === holding;
    return this.entries.reduce((sum, entry) => sum + (entry === this.changed ? 0 : takenBy(entry, holding, yields)), 0);
  };

  /**
   * Drops only the order on the form and opens the cart, since leaving the screen would drop the whole cart. Undefined if the cart is
   * empty.
   */
  get cancel(): (() => void) | undefined {
    if (!this.entries.length) return undefined;
    return () => {
      this.begin();
      this.stop = "cart";
    };
  }

  /** True if the entry that is being changed differs from the one in the cart. */
  get differs(): boolean {
    return !!this.changed && JSON.stringify(this.order) !== JSON.stringify({ ...this.blank(), ...this.changed.order });
  }

  /** Opens a new order, or the one that the user left unfinished. */
  another = (): void => {
    const { left } = this;
    this.begin();
    Object.assign(this, left);
    this.left = null;
  };

  /** Opens the details for a fund that was chosen from a list. If an entry is being changed, the new order will replace it. */
  pick = (given: Partial<Order>): void => {
    const { changed } = this;
    this.begin(given, "details");
    this.changed = changed;
  };

  change = (entry: OrderEntry<Order>): void => {
    this.begin(entry.order, "details");
    this.changed = entry;
  };

  /**
   * Submits the order on the form. A single order is returned, to be placed without a cart. Otherwise, the order is added to the cart, and
   * nothing is returned. The next order then opens if the user wants one, unless the cart is full.
   */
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

  /** If an order now takes fewer or more units of a holding, another order for all available units is adjusted. */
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
