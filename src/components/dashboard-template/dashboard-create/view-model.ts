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
  /** The template to design. Without one the user designs his own home. */
  template?: Draft<DashboardTemplate>;
  /** Of a new template, which an earlier step keeps, should its user come back there. */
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
    /** What the design begins with. */
    start: reading(async (): Promise<Draft> => template ?? readHome(dashboard)),
    design: observable<Design>(params.design ?? { large: [], medium: [], small: [] }),
    offered: offeredTo(userType),
    size: "large" as DashboardSize,
    /** A half that has a row for itself as long as no other of its height stands beside it. */
    alone: null as Placed | null,
    /** What the last change has done, for those who can't see it. */
    announcement: "",

    async opened() {
      dashboard.headerName = template ? nls.designTemplate : nls.header;
      if (this.start.value) return; // back from the preview
      await this.start.readValue();
      if (!this.start.value) return;
      if (!params.design) Object.assign(this.design, designOf((this.start.value as Draft).layout));
      if (!template) this.show(presentSize()); // what the user changes is what he sees
    },

    /** Shows the design for another size of screen. One that is as the desktop's goes on following it. */
    show(size: DashboardSize) {
      const { design, size: left } = this;
      if (left !== "large" && sameWidgets(design[left], takenOver(design, left))) design[left] = [];
      if (!design[size].length) design[size] = takenOver(design, size);
      this.size = size;
    },
    get placed(): Placed[] {
      return this.design[this.size];
    },
    /** The widget has this place from now on; those from there on move back. */
    put(widget: Placed, at: number) {
      const others = this.placed.filter((other) => other !== widget);
      this.design[this.size] = others.toSpliced(at, 0, widget);
      this.announcement = format(design.placed, { name: widgetLabel(widget), place: `${Math.min(at, others.length) + 1}` });
    },
    /** Without a place it comes last, where it leaves no hole. */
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
    /** Sets the widgets into rows of these widths. One that is left over has a row for itself. */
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
