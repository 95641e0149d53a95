import { bundle } from "@/resources/bundle";

export const nls = bundle("kisanServices", {
  valueChainFinance: "Value Chain Finance",
  Warehouse: "Warehouse Receipt Financing",
  cropAdvisory: "Crop Advisory & Predictive Alerts",
  shortTerm: "Short Term Loans for Farm Equipments",
  mandiPrice: "Mandi Prices",
  weatherUpdates: "Weather Updates",
  marketPlace: "Market Place Integration",
  kisanheader: "Kisan Services",
  about: {
    valueChainFinance: "Credit for all who grow, process and sell the same crop together.",
    Warehouse: "Borrow against the harvest that you keep in a warehouse, and sell it when the price is right.",
    cropAdvisory: "What to do for your crops in the coming days, by the weather where you are.",
    shortTerm: "Borrow for tools and machines until the next harvest.",
    mandiPrice: "What the markets pay today for each kind of produce.",
    weatherUpdates: "The weather forecast for your district.",
    marketPlace: "Sell your produce on the national market.",
  },
});
