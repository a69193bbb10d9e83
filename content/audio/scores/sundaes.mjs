// Noon on the pier: a carousel organ that an accordion and a whistler join, with a tuba that has had too much ice cream.
