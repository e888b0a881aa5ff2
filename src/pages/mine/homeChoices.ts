import type { Component } from 'vue'
