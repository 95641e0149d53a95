import { readThen } from "@/base-models/calls/read-then";
import { PartialResult, reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import { addDays, getDate } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchFirstLimitDay, fetchUserLimits } from "@/records/limits";
import { fetchLimitedTasks, fetchTaskGroup } from "@/records/tasks";
import { fetchOpenTouchPoints, fetchTouchPointGroup, type TouchPoint } from "@/records/touch-points";
import { type Level, type LevelId, levelsOn } from "../levels";
import { nls } from "../user-limit.texts";

const { messages } = nls.limitsInquiry;

const levelNames: Record<Exclude<LevelId, "TL">, string> = {
  TGL: messages.transactionGroupLimits,
  CGL: messages.channelGroupLimits,
  CTGL: messages.channelTransactionGroupLimits,
  CL: messages.consolidateLimits,
  CTL: messages.consolidateTransactionGroupLimits,
};

/** The rules that differ in the bank's variant. */
interface LimitRules {
  /** True for the transactions that have a tab with limits for several touch points. */
  showsChannelGroup: (taskCode: string) => boolean;
  /** True if the first tab is selected initially. */
  opensFirst: boolean;
}

/** True for levels whose group consists of transactions. The group of any other level consists of touch points. */
export const tellsTransactions = ({ id }: Pick<Level, "id">): boolean => id === "TGL" || id === "CTL";

/** The transactions or touch points in a group, by name. */
interface GroupContent {
  title: string;
  name: string;
  members: string[];
}

interface Params {
  /** The initial selection. */
  whose?: "user" | "party";
  transaction?: string;
}

export const myLimits =
  ({ showsChannelGroup, opensFirst }: LimitRules) =>
  ({ params: { whose = "user", transaction = "" }, dashboard }: ComponentParams<Params>) =>
    viewModel({
      whose,
      touchPoint: "",
      transaction,
      level: "" as LevelId | "",
      isEditing: false,
      group: null as GroupContent | null,

      touchPoints: reading(fetchOpenTouchPoints),
      transactions: reading(fetchLimitedTasks),
      /** The limits that apply today, tomorrow, and on the first day on which a change can apply. */
      limits: reading(async (whose: "user" | "party", touchPoint: string) => {
        const [held, firstDay] = await Promise.all([fetchUserLimits(whose, touchPoint), unlessFailed(fetchFirstLimitDay)]);
        const today = getDate("ISO_DATE");
        const limits = {
          held,
          today,
          firstDay,
          now: levelsOn(today, held),
          next: levelsOn(addDays(today), held),
          planned: firstDay && levelsOn(firstDay, held),
        };
        return held.use && firstDay ? limits : new PartialResult(limits);
      }),

      opened() {
        dashboard.headerName = this.title;
        if (!this.touchPoints.value) this.begin();
      },
      async begin() {
        await Promise.all([this.touchPoints.readValue(), unlessLate(this.transactions.read)]); // without them, only the names are missing
        const inUse = this.touchPoints.value?.findLast(({ currentLoggedIn }: TouchPoint) => currentLoggedIn);
        if (inUse && !this.touchPoint) await this.chooseTouchPoint(inUse.id);
      },
      async chooseTouchPoint(id: string) {
        this.touchPoint = id;
        this.isEditing = false;
        this.limits.clear();
        await this.read();
      },
      async read() {
        if (this.touchPoint) await this.limits.readValue(this.whose, this.touchPoint);
        const [first = ""] = this.limits.value?.now.keys() ?? [];
        this.chooseTransaction(this.transaction || first);
      },
      chooseTransaction(code: string, before?: string) {
        const isOther = code !== (before ?? this.transaction);
        this.transaction = code;
        if (isOther) this.isEditing = false;
        if (isOther || !this.tabs.some(({ id }) => id === this.level))
          this.level = opensFirst || this.tabs.length === 1 ? (this.tabs[0]?.id ?? "") : ""; // a single tab is always selected
        dashboard.headerName = this.title;
      },
      chooseLevel(level: LevelId) {
        this.level = level;
        this.isEditing = false;
      },

      get title(): string {
        const name = this.transactions.value?.find(({ id }) => id === this.transaction)?.name;
        return name ? format(nls.limitsInquiry.limits, { taskName: name }) : nls.limitsInquiry.header.transactionLimits;
      },
      get levels(): Level[] {
        return this.limits.value?.now.get(this.transaction) ?? [];
      },
      get tabs(): { id: LevelId; label: string }[] {
        return this.levels
          .filter(({ id }) => id !== "CGL" || showsChannelGroup(this.transaction))
          .map(({ id }) => ({ id, label: id === "TL" ? this.title : levelNames[id] }));
      },
      get shown(): Level | undefined {
        return this.levels.find(({ id }) => id === this.level);
      },
      get accessPoint(): string {
        return this.touchPoints.value?.find(({ id }) => id === this.touchPoint)?.description ?? "";
      },

      /** Shows the transactions or touch points to which the limits of a level apply together. */
      showGroup({ id, target, accessPointValue }: Level) {
        const read = async (): Promise<GroupContent> => {
          if (tellsTransactions({ id })) {
            const { description, taskDTOs } = await fetchTaskGroup(target.value);
            return { title: messages.transactionGroupDetails, name: description, members: taskDTOs.map(({ name }) => name) };
          }
          const { description, accessPoints } = await fetchTouchPointGroup(accessPointValue);
          const members = accessPoints.filter(({ id }) => this.touchPoints.value?.some((point) => point.id === id));
          return { title: messages.channelGroupDetails, name: description, members: members.map(({ description }) => description) };
        };
        return readThen(read, (group) => {
          this.group = group;
        });
      },
      /** Closes the form for the user's own limits. If they were changed, they are loaded again first. */
      async closeEdit(isChanged?: boolean) {
        if (isChanged) await this.read();
        this.isEditing = false;
      },
    });

export type MyLimits = ReturnType<ReturnType<typeof myLimits>>;
