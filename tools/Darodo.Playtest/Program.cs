return 0; // TODO: verbs
