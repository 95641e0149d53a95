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
    valueChainFinance: "Joint credit for those who grow, process and sell the same crop.",
    Warehouse: "Borrow against the harvest that you keep in a warehouse, and sell it when the price is right.",
    cropAdvisory: "Crop advice for the coming days, based on your local weather.",
    shortTerm: "Borrow for tools and machines until the next harvest.",
    mandiPrice: "Today's market prices for each kind of produce.",
    weatherUpdates: "The weather forecast for your district.",
    marketPlace: "Sell your produce on the national market.",
  },
});
