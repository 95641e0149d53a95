import { bundle } from "@/framework/nls";

export const nls = bundle("kisanServices", {
  valueChainFinance: "Value Chain Finance",
  Warehouse: "Warehouse Receipt Financing",
  cropAdvisory: "Crop Advisory & Predictive Alerts",
  shortTerm: "Short Term Loans for Farm Equipments",
  mandiPrice: "Mandi Prices",
  weatherUpdates: "Weather Updates",
  marketPlace: "Market Place Integration",
  kisanheader: "Kisan Services",
});
