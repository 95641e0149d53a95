import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { acceptStored } from "@/framework/elements/api/fields/held";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { DashboardLayout, DashboardSize, DashboardTemplate } from "@/records/dashboards";
import type { UserType } from "@/records/users";
import { isLow, offeredTo, userTypeOf, type WidgetKey, widgetLabel } from "../catalogue";
import type { Draft } from "../dashboards";
import { type Design, designOf, hasRoom, layoutOf, type Placed, place, presentSize, sameWidgets, takenOver } from "../design";
import { nls as design } from "../design-dashboard/texts";
import { readHome } from "../own-dashboard";
import { nls } from "./texts";

interface Params {
  /** The template to design. Without one, users design their own home page. */
  template?: Draft<DashboardTemplate>;
  /** The names of a new template. The previous step keeps this record and the design, in case the user returns there. */
  names?: Names;
  design?: Design;
}

type Names = Pick<DashboardTemplate, "dashboardName" | "dashboardDescription">;

export type Workspace = ReturnType<typeof workspace>;

export const workspace = ({ params, dashboard }: ComponentParams<Params>) => {
  const { template } = params;
  const userType = template ? (template.enterpriseRole as UserType) : userTypeOf[configuration.userSegment || "RETAIL"];
  const names = observable(
    params.names ?? { dashboardName: template?.dashboardName ?? "", dashboardDescription: template?.dashboardDescription ?? "" },
  );
  if (template?.dashboardId) acceptStored(names, template);
  return viewModel({
    isTemplate: !!template,
    names,
    /** The dashboard that the design starts with. */
    start: reading(async (): Promise<Draft> => template ?? readHome(dashboard)),
    design: observable<Design>(params.design ?? { large: [], medium: [], small: [] }),
    offered: offeredTo(userType),
    size: "large" as DashboardSize,
    /** The last widget, if it fills its row only until another one of similar height is added next to it. */
    alone: null as Placed | null,
    /** The result of the last change, for screen readers. */
    announcement: "",

    async opened() {
      dashboard.headerName = template ? nls.designTemplate : nls.header;
      if (this.start.value) return; // the user has returned from the preview
      await this.start.readValue();
      if (!this.start.value) return;
      if (!params.design) Object.assign(this.design, designOf((this.start.value as Draft).layout));
      if (!template) this.show(presentSize()); // users start with the screen size that they are using
    },

    /**
     * Shows the design for another screen size. If a size still has the same widgets as the desktop, it continues to follow the desktop.
     */
    show(size: DashboardSize) {
      const { design, size: left } = this;
      if (left !== "large" && sameWidgets(design[left], takenOver(design, left))) design[left] = [];
      if (!design[size].length) design[size] = takenOver(design, size);
      this.size = size;
    },
    get placed(): Placed[] {
      return this.design[this.size];
    },
    /** Puts a widget at a position. The widgets from there on move back. */
    put(widget: Placed, at: number) {
      const others = this.placed.filter((other) => other !== widget);
      this.design[this.size] = others.toSpliced(at, 0, widget);
      this.announcement = format(design.placed, { name: widgetLabel(widget), place: `${Math.min(at, others.length) + 1}` });
    },
    /** Adds a widget. Without a position, it comes last, and its width leaves no gap. */
    add(widget: WidgetKey, at?: number) {
      const { placed, alone } = this;
      const added = place(widget, this.size);
      const isHalf = at === undefined && added.twelfths === 6;
      if (isHalf && alone && alone === placed.at(-1) && isLow(alone) === isLow(widget)) alone.twelfths = 6;
      const isAlone = isHalf && !hasRoom(placed);
      if (isAlone) added.twelfths = 12;
      this.put(added, at ?? placed.length);
      this.alone = isAlone ? this.placed.at(-1)! : null;
    },
    /** Arranges the widgets in rows with these widths. Those that are left over have a row each. */
    arrange(widths: number[]) {
      const inRows = this.placed.length - (this.placed.length % widths.length);
      this.placed.forEach((widget, at) => {
        widget.twelfths = at < inRows ? widths[at % widths.length]! : 12;
      });
    },
    remove(widget: Placed) {
      this.design[this.size] = this.placed.filter((other) => other !== widget);
      this.announcement = format(design.removed, { name: widgetLabel(widget) });
    },

    preview() {
      if (!this.design.large.length) return showMessages(null, [nls.noEmptyDashboard]);
      const { dashboardId, dashboardName, dashboardDescription, layout: begun } = { ...this.start.value!, ...(template && this.names) };
      const layout: DashboardLayout = { name: begun.name ?? null, titleName: begun.titleName ?? null, layout: layoutOf(this.design) };
      const designed = { dashboardId, dashboardName, dashboardDescription, layout };
      const currentView = this.size;
      if (!template) return dashboard.loadComponent("preview-dashboard-design", { own: designed, currentView });
      const { dashboardClass, dashboardClassValue, enterpriseRole } = template;
      const data = { ...designed, dashboardClass, dashboardClassValue, enterpriseRole };
      return dashboard.loadComponent("preview-dashboard-design", { data, currentView });
    },
  });
};
