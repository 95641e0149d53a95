/*
 * Answers a dashboard request with the module's layout: a place that is a widget tuple becomes a
 * panel itself, any other a styled column with its widgets as child panels.
 */
import { placesOf, type Widget } from "./data/dashboards";
import { get } from "./server/resource";

const styleOf = (twelfths: number) => `col-l-${twelfths}`;

/**
 * Inputs are sent as a JSON string, so a widget without any gets "{}".
 */
const entryOf = ([module, componentName, twelfths, inputs = {}]: Widget) => ({
  componentName,
  module,
  data: JSON.stringify(inputs),
  style: styleOf(twelfths),
  childPanel: [],
});

export default [
  get("dashboards/modules?class={level}&value={module}", ({ module }) => ({
    dashboardDTO: {
      dashboardId: module,
      layout: {
        titleName: module === "creditcard" ? "creditCard" : module,
        layout: {
          defaultLayout: placesOf(module).map((place) =>
            Array.isArray(place) ? entryOf(place) : { style: styleOf(place.twelfths), childPanel: place.widgets.map(entryOf) },
          ),
        },
      },
    },
  })),
];
