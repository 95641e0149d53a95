import { Text } from "@mantine/core";
import { observable, toJS } from "mobx";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect } from "react";
import { type Reading, reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { locateComponent } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { RowSections, type SectionedRows } from "@/framework/elements/api/display/row-sections";
import { dropOpenRows, hasOpenRows } from "@/framework/elements/api/fields/open-rows";
import { Choosing, Demanded } from "@/framework/elements/api/fields/validation-group";
import type { Readings } from "@/framework/elements/api/forms/flow";
import { childScreen, type Screen, viewModel } from "@/framework/screen";
import type { Applicant, Employment } from "@/records/applications";
import type { Application } from "./application";
import type { Stage } from "./flows";
import { fetchMandatoryFields } from "./mandatory-fields";
import { nls } from "./product.texts";

/**
 * The applicant and the application that a step belongs to. It also fills the placeholders of addresses: `fetch({ url:
 * "submissions/{submissionId}/…" }, about)`.
 */
export interface StepContext<Settings = object> {
  submissionId: string;
  applicantId: string;
  application: Application;
  /** The applicant whose details are entered. If a stage concerns all applicants, this is the first one. */
  applicant: Applicant;
  /** The employment to which financial details belong. Other steps have none. */
  employment?: Employment;
  /** Opens another step, so that the user can change it. Undefined outside of a journey. */
  revise?: (id: string) => Promise<void>;
  /** True if the step belongs to another applicant, who can log in and fill it in. */
  isAnothers?: () => boolean;
  /** Opens the next section without saving this one. */
  skip?: () => Promise<void>;
  /** True if the applicant has come back from the review to change the step. */
  changing?: boolean;
  /**
   * Called when something was sent before the whole step is saved, e.g. when a row was deleted. The data that was read before is then
   * outdated.
   * `put` gets the entries that the bank has, and adds what was sent, so that it doesn't count as unsaved.
   */
  onPartSaved?: (put?: (sent: object) => void) => void;
  settings: Settings;
}

/** The definition of a step in an application. Markets reuse the product's rules and change what differs. */
interface StepRules<Entered extends object, Settings extends object = object, Lists extends object = object> {
  /** Details that differ between markets. The other rules can read them. */
  settings?: Settings;
  /**
   * Lists from the bank. They contain the options of fields, and the names of codes for the review: `{ types: () => enumeration("…") }`.
   */
  lists?: { [Name in keyof Lists]: (about: StepContext<Settings>) => Promise<Lists[Name]> };
  /** Returns the initial values, for everything that the bank hasn't stored yet. All levels of the record are observable. */
  initialValues: (about: StepContext<Settings>) => Entered;
  /** Reads the stored values. Undefined if the step hasn't been filled in yet. */
  read?: (about: StepContext<Settings>) => Promise<Partial<NoInfer<Entered>> | undefined>;
  /** Returns true if the stored values are all that the application needs. Otherwise, the step is marked and has to be completed. */
  isComplete?: (entered: NoInfer<Entered>, about: StepContext<Settings>) => boolean;
  /** True if the bank's first values are only a proposal. Nothing counts as missing until the applicant has accepted or changed them. */
  isProposal?: boolean;
  /**
   * Returns the amount that the applicant has to pay. The bank also calculates it from other steps, so it's read again each time the step
   * is opened. If it has increased, the applicant has to confirm the step again.
   */
  reckoned?: (entered: NoInfer<Entered>) => number;
  /**
   * Returns the parts of the application that the step depends on, such as the amount for which offers are made. If they change, the step
   * starts again.
   */
  resetOn?: (about: StepContext<Settings>) => unknown;
  /**
   * Members that depend on other steps, such as a price or the possible owners. If those steps change, this one starts again with the new
   * values for these members, and keeps the other entries.
   */
  settled?: readonly {
    name: keyof NoInfer<Entered>;
    by: (about: StepContext<Settings>) => unknown;
    /** Combines the new value with what is still valid of the entries. Without this function, the new value replaces them. */
    keep?: (now: never, typed: never) => unknown;
  }[];
  /**
   * Returns the values that the step sends, but that belong to other steps, such as a name. If they are changed there, this step is sent
   * again.
   */
  quotes?: (entered: NoInfer<Entered>, about: StepContext<Settings>) => unknown;
  /** True if the step can be skipped. */
  optional?: boolean | ((entered: NoInfer<Entered>, about: StepContext<Settings>) => boolean);
  /** True if the step has a button to skip it. */
  skips?: boolean;
  /** True if existing customers can only read this step, as it contains the bank's own data about them. */
  known?: boolean | ((entered: NoInfer<Entered>, about: StepContext<Settings>) => boolean);
  /** True if the step only informs the applicant. */
  onlyTells?: boolean;
  /** Text of the button that saves the step, if it isn't "Continue". */
  submit?: string;
  /** Tooltip of that button. */
  submitTitle?: string;
  /** The form's sections, with fields for the members of what is entered. */
  fields: (entered: NoInfer<Entered>, about: StepContext<Settings>, lists: Readings<Lists>) => ReactNode;
  /** Sends the step. Not called if nothing has changed since the bank got it. */
  save?: (entered: NoInfer<Entered>, about: StepContext<Settings>) => Promise<unknown>;
  /** Returns the rows for the review. */
  rows: (entered: NoInfer<Entered>, lists: Lists, about: StepContext<Settings>) => SectionedRows;
}

type ApplicationStep<Entered extends object, Settings extends object, Lists extends object> = Screen<object, OpenStep> & {
  rules: StepRules<Entered, Settings, Lists>;
};

/**
 * Defines a step of an application: the default export of `<step>.screen.tsx`. The component that shows the step checks it, saves it and
 * continues.
 */
export const step = <Entered extends object, Settings extends object = object, Lists extends object = object>(
  rules: StepRules<Entered, Settings, Lists>,
): ApplicationStep<Entered, Settings, Lists> => ({
  ...childScreen<OpenStep>((opened) => <StepFields step={opened} />),
  rules,
});

interface More<Entered extends object, Settings extends object, Lists extends object, MoreEntered extends object> {
  /** The settings that differ. */
  settings?: Partial<Settings>;
  /** Returns further values, or other initial ones. */
  initialValues?: (about: StepContext<Settings>) => MoreEntered;
  read?: (about: StepContext<Settings>) => Promise<Partial<MoreEntered> | undefined>;
  /** The sections below the product's. */
  fields?: (entered: Entered & MoreEntered, about: StepContext<Settings>, lists: Readings<Lists>) => ReactNode;
  /** Sends the further values after the product's own request has succeeded. */
  save?: (entered: Entered & MoreEntered, about: StepContext<Settings>) => Promise<unknown>;
  /** The rows below the product's. */
  rows?: (entered: Entered & MoreEntered, lists: Lists, about: StepContext<Settings>) => SectionedRows;
}

/**
 * Returns the rules of a product's step with other settings and further fields: `step({ ...extendedStep(product, { … }), what: differs })`.
 */
export const extendedStep = <
  Entered extends object,
  Settings extends object,
  Lists extends object,
  MoreEntered extends object = Record<never, never>,
>(
  { rules }: { rules: StepRules<Entered, Settings, Lists> },
  more: More<Entered, Settings, Lists, MoreEntered>,
): StepRules<Entered & MoreEntered, Settings, Lists> => ({
  ...rules,
  settings: { ...rules.settings, ...more.settings } as Settings,
  initialValues: (about) => ({ ...rules.initialValues(about), ...more.initialValues?.(about) }) as Entered & MoreEntered,
  async read(about) {
    const [held, further] = await Promise.all([rules.read?.(about), more.read?.(about)]);
    return held && ({ ...held, ...further } as Partial<Entered & MoreEntered>);
  },
  fields: (entered, about, lists) => (
    <>
      {rules.fields(entered, about, lists)}
      {more.fields?.(entered, about, lists)}
    </>
  ),
  save:
    (rules.save || more.save) &&
    (async (entered, about) => {
      await rules.save?.(entered, about);
      await more.save?.(entered, about);
    }),
  rows: (entered, lists, about) => [...rules.rows(entered, lists, about), ...(more.rows?.(entered, lists, about) ?? [])],
});

// biome-ignore lint/suspicious/noExplicitAny: only a step's own rules know its types
type AnyRules = StepRules<any, any, any>;

/** Opens a step by the name of its component in the active layer. Undefined if the component isn't a step. */
export async function stepOf(
  stage: Stage,
  application: Application,
  applicant: Applicant,
  employment?: Employment,
): Promise<OpenStep | undefined> {
  const { screen } = await locateComponent(stage.component ?? stage.id, stage.family ?? "origination");
  const { rules } = screen as { rules?: AnyRules };
  return rules && openStep(stage, rules, application, applicant, employment);
}

const keptRowsIn = (record: object = {}): number => Object.values(record).filter(Array.isArray).flat().length;

/** A step that is open, or was open before. It keeps its entries as long as the application is open. */
export type OpenStep = ReturnType<typeof openStep>;

function openStep(stage: Stage, rules: AnyRules, application: Application, applicant: Applicant, employment?: Employment) {
  const about: StepContext = {
    submissionId: application.submissionId,
    applicantId: applicant.applicantId,
    application,
    applicant,
    employment,
    settings: rules.settings ?? {},
  };
  const lists = Object.fromEntries(Object.entries(rules.lists ?? {}).map(([name, call]) => [name, reading(() => call(about))])) as Record<
    string,
    Reading<unknown>
  >;
  const { settled = [] } = rules;
  const basis = () => [rules.resetOn, ...settled.map(({ by }) => by)].map((by) => JSON.stringify(by?.(about)));
  const quoted = (entered: object) => JSON.stringify(rules.quotes?.(entered, about));
  const isEnough = (entered: Record<string, unknown>, mandatory: readonly string[]): boolean =>
    mandatory.every((name) => entered[name] !== "" && entered[name] != null) && (rules.isComplete?.(entered, about) ?? true);
  /** The data with which each form was filled in. */
  const known = new WeakMap<object, { held?: object; mandatory: readonly string[] }>();
  const opened = viewModel({
    stage,
    about,
    rules,
    lists,
    /** The data on which the step depended when it was last read or saved. */
    basis: basis(),
    done: false,
    /** True if the applicant has continued from this step. If it's optional, it then counts as done. */
    seen: false,
    /** The entries that the bank has, as JSON. */
    sent: "",
    /** The stored values when they were last read, as JSON. Undefined after something was sent. */
    held: undefined as string | undefined,
    /** The values from other steps when this one was last read or saved, as JSON. */
    quoted: undefined as string | undefined,
    /** True if the bank has some of the necessary values, but not all. */
    lacking: false,
    /** Names of the fields that are mandatory for this application, in addition to the usual ones. */
    mandatory: [] as readonly string[],
    entered: reading(
      async (): Promise<object> => {
        const [held, mandatory] = await Promise.all([rules.read?.(about), fetchMandatoryFields(stage.id, application, applicant)]);
        const entered = observable({ ...rules.initialValues(about), ...held });
        known.set(entered, { held, mandatory });
        return entered;
      },
      (entered) => {
        const { held, mandatory } = known.get(entered)!;
        opened.sent = wordingOf(entered);
        opened.held = JSON.stringify(held);
        opened.quoted = quoted(entered);
        opened.mandatory = mandatory;
        opened.done = !!held && isEnough(entered as Record<string, unknown>, mandatory);
        opened.lacking = !!held && !opened.done && !rules.isProposal;
        Object.assign(entered, opened.earlier?.remaining(entered));
        opened.earlier = undefined;
      },
    ),
    /** Entries from before the step started again or the page was reloaded. They are restored as soon as this step has been read. */
    earlier: undefined as { remaining: (now: object) => object | undefined } | undefined,
    /** True if something that the step depends on has changed since. */
    get outdated(): boolean {
      return basis().join() !== this.basis.join();
    },
    /**
     * Returns the entries that are still valid after the step has started again, combined with its new values. Undefined if there is
     * nothing to keep.
     */
    remaining(now: object): object | undefined {
      const [own, ...others] = basis();
      const [before, ...othersBefore] = this.basis;
      if (!settled.length || own !== before) return undefined;
      if (!this.entered.value) return this.earlier?.remaining(now); // this step couldn't be read
      if (!this.changed) return undefined;
      const outdated = settled.filter((_, at) => others[at] !== othersBefore[at]);
      const present: Record<string, unknown> = toJS(now as Record<string, unknown>);
      return Object.fromEntries(
        Object.entries(toJS(this.entered.value)).map(([name, typed]) => {
          const rule = outdated.find((one) => one.name === name);
          return [name, rule ? (rule.keep?.(present[name] as never, typed as never) ?? present[name]) : typed];
        }),
      );
    },
    /** Reads the stored values, unless they were already read. */
    async load(): Promise<void> {
      await this.entered.readOnce();
    },
    /** Returns true if another applicant has filled in or changed the step since it was read. Saving it would overwrite that. */
    async isToldElsewhere(): Promise<boolean> {
      // The rows that were entered here have already been saved.
      if (!rules.save) return keptRowsIn(await rules.read?.(about)) > keptRowsIn(this.entered.value);
      if (this.done && !(this.changed && this.held)) return false;
      const held = await rules.read?.(about);
      if (this.done) return JSON.stringify(held) !== this.held;
      return !!held && isEnough({ ...rules.initialValues(about), ...held }, this.mandatory);
    },
    /** The amount that the bank had calculated when the step was last read. */
    get reckoned(): number | undefined {
      const entered = this.entered.value;
      return entered && rules.reckoned?.(entered);
    },
    /**
     * Reads the step again, as another applicant may have changed it, or the bank may have a new calculation. Does nothing if there are
     * unsaved entries.
     */
    async refresh(): Promise<void> {
      if (this.changed) return;
      const { done, reckoned = 0 } = this;
      await this.entered.read();
      if ((this.reckoned ?? 0) > reckoned) this.seen = false;
      else if (done && this.passed) this.done = true; // the bank has no record of an optional step that was skipped
    },
    readLists(): void {
      for (const list of Object.values(lists)) if (list.value === undefined && !list.busy) list.read();
    },
    /** True if the step was saved on this page. The user can then still change it here. */
    stated: false,
    /**
     * True if the step can't be changed here. This is so for data that the bank knows of its customers, and for what another applicant is
     * responsible for.
     */
    get readOnly(): boolean {
      if (this.stated) return false;
      // If another applicant has left an optional step empty, that is their answer, too.
      if (about.isAnothers?.()) return this.done || this.passed;
      if (!this.done) return false;
      const { known } = rules;
      const entered = this.entered.value;
      return !applicant.newApplicant && !!(typeof known === "function" ? entered && known(entered, about) : known);
    },
    /** True if there are entries that haven't been sent yet. */
    get changed(): boolean {
      const entered = this.entered.value;
      return !!entered && ((!!rules.save && wordingOf(entered) !== this.sent) || hasOpenRows(entered));
    },
    /** The content of the form, as JSON, after its fields have chosen an option by themselves, e.g. the only one. */
    chosen: "",
    /** True if the user would lose something by leaving. */
    get touched(): boolean {
      return this.changed && wordingOf(this.entered.value!) !== this.chosen;
    },
    choosing(choose: () => void): void {
      const { touched } = this;
      choose();
      if (!touched) this.chosen = wordingOf(this.entered.value!);
    },
    /** True if the bank has an outdated value of another step. */
    get behind(): boolean {
      const entered = this.entered.value;
      return this.done && !this.changed && !this.outdated && !!entered && quoted(entered) !== this.quoted;
    },
    /** True if the application can continue: the step has no unsaved entries, and is either done or optional. */
    get passed(): boolean {
      const { optional } = rules;
      const entered = this.entered.value;
      const mayLack = typeof optional === "function" ? entered && optional(entered, about) : optional;
      return !this.changed && (this.done || (!!mayLack && !this.lacking));
    },
    /** Pending while the step is being saved. Until then, it can't be changed or sent again. */
    saving: undefined as Promise<void> | undefined,
    save(): Promise<void> {
      this.saving ??= this.send().finally(() => {
        this.saving = undefined;
      });
      return this.saving;
    },
    async send(): Promise<void> {
      const entered = this.entered.value!;
      if (!this.readOnly && (!this.done || this.changed || this.behind)) {
        await rules.save?.(entered, about);
        this.held = undefined;
        this.stated = true;
      }
      dropOpenRows(entered);
      this.sent = wordingOf(entered);
      this.quoted = quoted(entered);
      this.basis = basis();
      this.done = true;
      this.lacking = false;
    },
  });
  about.onPartSaved = (put) => {
    if (put) {
      const sent = JSON.parse(opened.sent);
      put(sent);
      opened.sent = wordingOf(sent);
    }
    opened.held = undefined;
    opened.stated = true;
    opened.basis = basis();
  };
  return opened;
}

/** Returns the entries as a text, to compare them. Files are compared by name, size and date. */
const wordingOf = (entered: object): string =>
  JSON.stringify(toJS(entered), (_, value) => (value instanceof File ? `${value.name} ${value.size} ${value.lastModified}` : value));

/** The fields of a step, or only its values if it can't be changed. */
export const StepFields = observer(({ step }: { step: OpenStep }) => {
  useEffect(() => step.readLists(), [step]);
  return (
    <Loaded reading={step.entered} needed>
      {(entered) => (step.readOnly ? <StepRows step={step} /> : <Fields step={step} entered={entered} />)}
    </Loaded>
  );
});

const Fields = observer(({ step, entered }: { step: OpenStep; entered: object }) => (
  <Choosing value={step.choosing}>
    <Demanded value={step.mandatory}>{step.rules.fields(entered, step.about, step.lists)}</Demanded>
  </Choosing>
));

/** The review of a step. It appears once the names of its codes are loaded. */
export const StepRows = observer(({ step }: { step: OpenStep }) => {
  const { entered, about, rules } = step;
  useEffect(() => step.readLists(), [step]);
  const lists = Object.entries(step.lists);
  const words = {
    value: lists.every(([, { value }]) => value !== undefined)
      ? Object.fromEntries(lists.map(([name, { value }]) => [name, value]))
      : undefined,
    failed: lists.some(([, { failed }]) => failed),
    retry: () => lists.forEach(([, list]) => void (list.failed && list.retry())),
  };
  return (
    <>
      <Loaded reading={entered}>
        {(entered) => <Loaded reading={words}>{(lists) => <RowSections among rows={rules.rows(entered, lists, about)} />}</Loaded>}
      </Loaded>
      {step.readOnly && about.isAnothers?.() && (
        <Text size="sm" c="dimmed" mt="xs">
          {format(nls.answersFor, { firstName: about.applicant.firstName })}
        </Text>
      )}
    </>
  );
});
