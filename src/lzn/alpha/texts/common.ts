export default {
  "accordion-names": { featuresAndSpecifications: "Features and Specifications" },
};
